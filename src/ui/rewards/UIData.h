#pragma once

#include <vector>

#include "core/inventory/RewardAlias.h"
#include "engine/data/Template.h"

class SpawnattuObjekti;

// What looks one way in the main game, and another way in events.
struct UIData {
    std::vector<RewardAliasData> changingRewardAliases;  // coins, minutes of profit and elixir
    // Coins and bags that are thrown into the street.
    Template<SpawnattuObjekti> passerByCoinThrowPrefab, passerByMoneyBagThrowPrefab;
    FIELDS(changingRewardAliases, passerByCoinThrowPrefab, passerByMoneyBagThrowPrefab)
};
