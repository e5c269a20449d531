#include "world/street/SideTaskData.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "events/EventData.h"
#include "foundation/RandomPicks.h"
#include "progression/chests/ChestsData.h"

namespace {
float WoodenChestElixirAverage() {
    if (PeliControl::IsEvent) {
        const ChestLevelData& chests = DataControl::ActiveEventData().GetChestLevelDataByType(ChestType::wooden);
        return chests.GetRewardDataOfLevel(DataControl::PC().MineLevel()).elixir.amount.AverageValue();
    }
    const ChestPlanetData& chests = DataControl::ChestsData().GetRewardsDataByType(ChestType::wooden);
    return chests.GetRewardsByHighestPlanetReached().elixir.amount.AverageValue();
}
}  // namespace

RewardHolder OrderDifficulty::GetRandomReward() const {
    if (GetRandomIndexFromWeights({cpsRewardWeight, elixirRewardWeight}) == 1) {
        const float chest = WoodenChestElixirAverage();
        return {RewardType::elixir, chest * elixirMultiplier.RandomValue()};
    }
    const BigDouble coins = UpgradeControl::Instance()->CPS() * cpsMultiplier.RandomValue();
    return {RewardType::coins, std::max(coins, BigDouble(100))};
}

const OrderDifficulty& SideTaskData::GetRandomDifficulty() const {
    return GetRandomFromWeights(difficulties);
}
