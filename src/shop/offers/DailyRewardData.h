#pragma once

#include <vector>

#include "engine/data/Fields.h"
#include "progression/chests/ChestType.h"

// The shop's free chest.
struct DailyRewardData {
    float freeChestInterval = 14400;        // seconds until the next one is there
    std::vector<ChestType> freeChestCycle;  // which one it is, in turns
    FIELDS(freeChestInterval, freeChestCycle)
};
