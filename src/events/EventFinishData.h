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
    bool keyRewardsClaimed = false;
    bool leaderboardRewardsClaimed = false;
    FIELDS(type, finishDate, divisionID, keys, gold, rank, position, keyRewardsClaimed, leaderboardRewardsClaimed)

    bool RewardsClaimed() const { return keyRewardsClaimed && leaderboardRewardsClaimed; }
};
