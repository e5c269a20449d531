#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"

// What the player gets once a gauge has reached so many points.
struct MittariReward {
    double vaadittavatPoints = 0;
    std::vector<RewardHolder> rewards;
    FIELDS(vaadittavatPoints, rewards)
};

// All rewards of a gauge, in the order in which it reaches them.
struct MittariRewards {
    std::vector<MittariReward> rewards;
    FIELDS(rewards)

    // The first one after the last that was given, if the gauge has gone beyond it; or none.
    const MittariReward* CheckForReward(double mittariPoints, double edellisenReward) const {
        const MittariReward* next = SeuraavanReward(edellisenReward);
        return next && next->vaadittavatPoints < mittariPoints ? next : nullptr;
    }
    // The first one after that, whether it is reached or not; or none.
    const MittariReward* SeuraavanReward(double edellisenReward) const {
        for (const MittariReward& reward : rewards) {
            if (reward.vaadittavatPoints > edellisenReward) return &reward;
        }
        return nullptr;
    }
};
