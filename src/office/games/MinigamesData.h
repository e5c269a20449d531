#pragma once

#include "engine/data/Fields.h"
#include "foundation/Unbuilt.h"

// What the small games cost and pay.
struct MinigamesData {
    UNBUILT;                            // the fortune wheel has its data here, too
    float carGameRewardMultiplier = 8;  // of the coins that the mine earns in a second
    int carGameStartPrice = 10;         // diamonds, for who doesn't want to wait

    FIELDS(carGameRewardMultiplier, carGameStartPrice)
};
