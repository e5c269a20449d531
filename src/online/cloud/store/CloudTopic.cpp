#include "online/cloud/store/CloudTopic.h"

namespace {

// In an hour: twice what a game brings that was without a network for months, with the rows that it takes.
constexpr CloudRate bytesOfOne{32 << 20, 3'600'000};
// What all players behind one address bring, which may be a phone company's.
constexpr CloudRate bytesOfMany{1 << 30, 3'600'000};

}  // namespace

// A file must be claimed for writing at once: two games that both begin by reading would lock each other out.
CloudTransaction::CloudTransaction(soci::session& sql, bool isFile) : sql(sql) {
    sql << (isFile ? "begin immediate" : "begin");
}

CloudTransaction::~CloudTransaction() {
    if (committed) return;
    try {
        sql << "rollback";
    } catch (const std::exception&) {
        // The connection is gone, and all of it with that.
    }
}

void CloudTransaction::Commit() {
    sql << "commit";
    committed = true;
}

void CloudCall::CountBytes(std::size_t count) {
    if (from.empty()) return;
    const int bytes = static_cast<int>(count);
    rates.Count(*this, user.empty() ? "bytes from " + from : "bytes of " + user, bytesOfOne, bytes);
    // An account costs nothing, so many of them could fill the disk together.
    if (!user.empty()) rates.Count(*this, "bytes of players from " + from, bytesOfMany, bytes);
}
