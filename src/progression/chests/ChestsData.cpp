#include "progression/chests/ChestsData.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "foundation/lists/Lists.h"
#include "progression/chests/ChestOpeningChestUI.h"
#include "progression/chests/ChestPreviewUI.h"

template Asset<ChestsData> LoadAsset(const std::string& name);

namespace {

// Those that come with a building are like those that don't.
ChestType WithoutBuilding(ChestType type) {
    switch (type) {
        case ChestType::silverTierUpgrade:
            return ChestType::silver;
        case ChestType::ironTierUpgrade:
            return ChestType::iron;
        case ChestType::woodenTierUpgrade:
            return ChestType::wooden;
        default:
            return type;
    }
}

}  // namespace

bool ChestData::HoldsOnlyBux() const {
    const auto isBux = [](const ChestExtraReward& reward) { return reward.tyyppi == RewardType::bux; };
    return !contents.empty() && !cards && std::ranges::all_of(contents, isBux);
}

const ChestData& ChestsData::GetChestByType(ChestType type) const {
    if (const ChestData* chest = FindBy(aliakset, &ChestData::tyyppi, WithoutBuilding(type))) return *chest;
    Log::Error("Alias not found for chest type: {}", EnumName(type));
    return *FindBy(aliakset, &ChestData::tyyppi, ChestType::wooden);
}

const ChestPlanetData& ChestsData::GetRewardsDataByType(ChestType type) const {
    switch (WithoutBuilding(type)) {
        case ChestType::wooden:
        case ChestType::dailyReward:
            return *woodenChestRewards;
        case ChestType::iron:
            return *ironChestRewards;
        case ChestType::silver:
            return *silverChestRewards;
        case ChestType::golden:
            return *goldenChestRewards;
        case ChestType::rare:
            return *rareChestRewards;
        case ChestType::epic:
            return *epicChestRewards;
        case ChestType::legendary:
            return *legendaryChestRewards;
        case ChestType::planet:
            return *planetChestRewards;
        case ChestType::V4:
            return *v4ChestRewards;
        default:
            Log::Error("Lootbox rewards not declared for {}", EnumName(type));
            return *woodenChestRewards;
    }
}

bool ChestsData::IsTierChest(ChestType type) {
    return WithoutBuilding(type) != type;
}
