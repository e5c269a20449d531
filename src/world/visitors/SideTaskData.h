#pragma once

#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/render/Sprite.h"
#include "foundation/numbers/MinMax.h"
#include "world/people/CharacterAlias.h"

ENUM(MineOrderDifficulty, Easy = 1, Medium, Hard)

// How much a buyer asks for, and what he pays.
struct OrderDifficulty {
    MineOrderDifficulty difficulty = MineOrderDifficulty::Easy;
    float difficultyFactor = 1;  // of what the miners alone would bring in time
    float weight = 1;            // the heavier, the more often it is asked for
    // Whether he pays coins, so many seconds' worth of income, or star power, so many times what a wooden chest holds.
    float cpsRewardWeight = 1, elixirRewardWeight = 0;
    MinMax cpsMultiplier, elixirMultiplier;
    FIELDS(difficulty, difficultyFactor, weight, cpsRewardWeight, elixirRewardWeight, cpsMultiplier, elixirMultiplier)

    float Weight() const { return weight; }
    RewardHolder GetRandomReward() const;
};

// Who he is: in the street, and in his window.
struct CustomerLook {
    CharacterAlias body;
    Asset<Sprite> portrait;
    FIELDS(body, portrait)
};

// The buyers who come with an order for the mine. Times are in seconds.
struct SideTaskData {
    MinMax firstSpawnTime;     // until the first one of a visit
    MinMax spawnInterval;      // from one to the next
    int maxWrongOreCount = 5;  // after so many other ores comes the one that he waits for
    std::vector<OrderDifficulty> difficulties;
    std::vector<CustomerLook> looks;
    Asset<Sprite> mineAnyOresSprite;
    FIELDS(firstSpawnTime, spawnInterval, maxWrongOreCount, difficulties, looks, mineAnyOresSprite)

    const OrderDifficulty& GetRandomDifficulty() const;
};
