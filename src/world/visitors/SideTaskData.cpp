#include "world/visitors/SideTaskData.h"

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "foundation/lists/RandomPicks.h"
#include "progression/chests/ChestRandomReward.h"
#include "progression/chests/ChestType.h"

RewardHolder OrderDifficulty::GetRandomReward() const {
    if (GetRandomIndexFromWeights({cpsRewardWeight, elixirRewardWeight}) == 1) {
        const float chest = DataControl::ChestContents(ChestType::wooden).Elixir().amount.AverageValue();
        // The player has it in whole numbers, and gets what he is promised.
        return {RewardType::elixir, BigDouble::Max(BigDouble::Round(chest * elixirMultiplier.RandomValue()), 1)};
    }
    const BigDouble coins = UpgradeControl::Instance()->CPS() * cpsMultiplier.RandomValue();
    return {RewardType::coins, std::max(coins, BigDouble(100))};
}

const OrderDifficulty& SideTaskData::GetRandomDifficulty() const {
    return GetRandomFromWeights(difficulties);
}
