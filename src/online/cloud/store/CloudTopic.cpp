#include "online/cloud/store/CloudTopic.h"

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
