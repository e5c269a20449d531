#include "events/leaderboard/EventLeaderboards.h"

#include "foundation/Unbuilt.h"

std::vector<RewardHolder> EventLeaderboardRank::GetRewards() const {
    if (useSecondaryReward) return {reward, secondaryReward};
    return {reward};
}

const EventLeaderboardRank& EventLeaderboards::GetLeaderboardRank(float, int) const {
    UNBUILT;
    return ranks.back();
}

EventCurrentPosition EventLeaderboards::GetCurrentPosition(float, int gold) const {
    UNBUILT;
    return {1, false, gold, &ranks.back()};
}

const EventLeaderboardRank* EventLeaderboards::GetRankByPosition(int rank) const {
    // The best one stands first, so the first that is no better is the last that fits from behind.
    for (const EventLeaderboardRank& candidate : ranks) {
        if (candidate.rank >= rank) return &candidate;
    }
    return nullptr;
}
