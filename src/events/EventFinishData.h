#pragma once

#include "engine/data/Fields.h"
#include "foundation/time/DateTime.h"

enum class GameEvent : int;

// How the player did in an event that is over, and whether the rewards for it were claimed.
struct EventFinishData {
    GameEvent type{};
    DateTime finishDate;
    std::string divisionID;
    int keys = 0;
    int gold = 0;
    int rank = 0;
    int position = 0;
    int oreBookDiamonds = 0;  // for new ores that he hadn't looked up in that event's book; paid with his keys
    bool keyRewardsClaimed = false;
    bool leaderboardRewardsClaimed = false;
    FIELDS(type, finishDate, divisionID, keys, gold, rank, position, oreBookDiamonds, keyRewardsClaimed,
           leaderboardRewardsClaimed)

    bool RewardsClaimed() const { return keyRewardsClaimed && leaderboardRewardsClaimed; }
};
