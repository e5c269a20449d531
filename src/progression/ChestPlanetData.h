#pragma once

#include "animation/MinMax.h"
#include "core/inventory/RewardHolder.h"
#include "foundation/Unbuilt.h"

// Star power that a chest holds.
struct ChestElixirReward {
    MinMax amount;

    RewardHolder GetReward() const { return {RewardType::elixir, amount.RandomRealValue()}; }
};

// What chests of a kind hold, on one planet and on each.
struct ChestPlanetReward {
    UNBUILT;
    ChestElixirReward elixir;
};
struct ChestPlanetData {
    static ChestPlanetReward GetRewardsByHighestPlanetReached() {
        UNBUILT;
        return {.elixir = {{10, 14}}};
    }
};
