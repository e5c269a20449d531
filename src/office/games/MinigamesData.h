#pragma once

#include "engine/data/Fields.h"

// What the small games cost and pay.
struct MinigamesData {
    float carGameRewardMultiplier = 8;  // of the coins that the mine earns in a second
    int carGameStartPrice = 10;         // diamonds, for who doesn't want to wait

    FIELDS(carGameRewardMultiplier, carGameStartPrice)
};
