#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"

// The pit's rewards where they are set by hand, as in events.
struct MineshaftRewardsData {
    struct MineshaftRewardData {
        int level = 0;
        bool isHidden = false;
        RewardHolder reward;
        FIELDS(level, isHidden, reward)
    };
    std::vector<MineshaftRewardData> rewards;
    FIELDS(rewards)
};
