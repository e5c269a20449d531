#include "online/cloud/store/CloudVersion.h"

#include <fmt/format.h>

#include <stdexcept>
#include <vector>

namespace {

// What leads from each version to the next. Whoever changes a table adds the way there at the end, and changes the
// statement that makes it for new stores; a table or an index that is merely new needs nothing here.
const std::vector<std::vector<const char*>> steps{
    // Leaderboards show what players wear.
    {"create table earlier_scores as select * from scores", "drop table scores",
     "create table scores (board varchar(64) not null, player varchar(32) not null, name varchar(72) not null,"
     " look text not null, score bigint not null, since bigint not null, primary key (board, player))",
     "insert into scores select board, player, name, '{}', score, since from earlier_scores",
     "drop table earlier_scores", "drop table if exists rates"},
};
const int current = static_cast<int>(steps.size());

bool Answers(soci::session& sql, const char* question) {
    try {
        sql << question;
        return true;
    } catch (const soci::soci_error&) {
        return false;
    }
}

}  // namespace

int CloudVersion::Guess(soci::session& sql) {
    const bool isOld =
        Answers(sql, "select name from scores where 1 = 0") && !Answers(sql, "select look from scores where 1 = 0");
    return isOld ? 0 : current;
}

void CloudVersion::BringUpToDate(soci::session& sql, int guess) {
    sql << "create table if not exists store_version (version integer not null)";
    int version = 0;
    sql << "select version from store_version", soci::into(version);
    if (!sql.got_data()) version = guess;
    if (version > current) {
        throw std::runtime_error(
            fmt::format("the store is of version {}, and this program knows only those up to {}: please run the"
                        " newer one that has changed it",
                        version, current));
    }
    for (int step = version; step < current; ++step) {
        for (const char* change : steps[step]) sql << change;
    }
    sql << "delete from store_version";
    sql << "insert into store_version values (:version)", soci::use(current);
}
