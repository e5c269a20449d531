#pragma once

#include <vector>

#include "core/inventory/RewardAlias.h"

// What looks one way in the main game, and another way in events.
struct UIData {
    std::vector<RewardAliasData> changingRewardAliases;  // coins, minutes of profit and elixir
    FIELDS(changingRewardAliases)
};
