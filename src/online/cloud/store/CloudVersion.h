#pragma once

#include <soci/soci.h>

// Which tables a store has. A server or a game that is replaced by a newer one finds those of its time, and players
// lose nothing by that.
namespace CloudVersion {

// Of a store that hasn't written it down yet: it is new, or older than versions are. Not to be asked in a transaction,
// which the question may end.
int Guess(soci::session& sql);
// Changes what an older program has made, before the tables that are missing are added. Throws if the store is of a
// newer one.
void BringUpToDate(soci::session& sql, int guess);

}  // namespace CloudVersion
