#pragma once

#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "foundation/numbers/MinMax.h"

// A rank of an event's leaderboard: what it takes, and what it pays. The next better one stands before it.
struct EventLeaderboardRank {
    int rank = 0;  // 1, 2, 3, then "top so many"; from 1000 on whoever takes part
    int goldRequiredAtEnd = 0;
    RewardHolderDefaultGame reward, secondaryReward;
    bool useSecondaryReward = false;
    FIELDS(rank, goldRequiredAtEnd, reward, secondaryReward, useSecondaryReward)

    // For this player, at the end of the event and at a point of it: 0 is the start, 1 the end.
    int GetGoldRequiredAtEnd() const;
    int GetRelativeGold(float progress) const;
    static std::string GetRankDisplayName(int rank);
    std::string RankDisplayName() const { return GetRankDisplayName(rank); }
    bool IsParticipant() const { return rank >= 1000; }
    std::vector<RewardHolder> GetRewards() const;
};

// Who comes late plays in a division that began later, and asks for less.
struct EventLeaderboardDivision {
    std::string ID;
    float startPercentage = 0;                                            // of the event's time
    float easeRanks1To3 = 0, easeRanks10to50 = 0, easeRanks100to500 = 0;  // so much less gold
    FIELDS(ID, startPercentage, easeRanks1To3, easeRanks10to50, easeRanks100to500)

    float GetEasePercentageByRank(int rank) const;
};

struct EventLeaderboardDivisionSetup {
    std::vector<EventLeaderboardDivision> divisions;
    FIELDS(divisions)

    const EventLeaderboardDivision& GetDivisionByStartPercentage(float progress) const;
    const EventLeaderboardDivision& GetDivisionByID(const std::string& ID) const;
};

// Where the player stands.
struct EventCurrentPosition {
    int position = 0;
    bool isParticipantPosition = false;
    int gold = 0;
    const EventLeaderboardRank* leaderboardRank = nullptr;
};

// An event's leaderboard. Nobody else is on it: what a rank takes grows with the event's time, and so the player falls
// back while he sleeps.
struct EventLeaderboards {
    std::vector<EventLeaderboardRank> ranks;  // the best first
    MinMax randomRequirementOffsetMultiplier{1, 1};
    EventLeaderboardDivisionSetup divisionSetup;
    FIELDS(ranks, randomRequirementOffsetMultiplier, divisionSetup)

    // At a point of the event, with so much gold.
    const EventLeaderboardRank& GetLeaderboardRank(float progress, int gold) const;
    const EventLeaderboardRank& GetNextLeaderboardRank(float progress, int gold) const;
    EventCurrentPosition GetCurrentPosition(float progress, int gold) const;
    // Of an event that is over, by the number of the rank.
    const EventLeaderboardRank* GetRankByPosition(int rank) const;
    const EventLeaderboardRank& GetNextRankByPosition(int rank) const;
    // To the log: what this player's ranks take in the end, and how much more that is than for others.
    void PrintRanksGoldRequiredAtEnd() const;
};
