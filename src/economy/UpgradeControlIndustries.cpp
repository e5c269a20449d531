// The map's industries: their levels, and how they are bought by themselves.

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "mine/data/MineData.h"
#include "progression/PrestigeAliakset.h"
#include "world/industries/KarttaObjAliakset.h"
#include "world/industries/MapUpgrade.h"
#include "world/map/GameMap.h"

void UpgradeControl::InitMapUpgrades() {
    mapUpgrades.clear();
    for (int type = 0; type < std::ssize(KarttaObjAliakset::Instance().data); ++type) {
        mapUpgrades.push_back(std::make_shared<MapUpgrade>(type));
    }
}

std::vector<int> UpgradeControl::LataaJaHaeKarttaUpgradejenLvls() {
    std::vector<int> levels;
    for (int type = 0; type < std::ssize(KarttaObjAliakset::Instance().data); ++type) {
        levels.push_back(MapUpgrade::SavedLevel(type));
    }
    return levels;
}

BigDouble UpgradeControl::AutobuyMapUpgrades(const BigDouble& coins, int untilLevelsToIce) {
    Inventory& inventory = DataControl::Inventory();
    const MineData& mine = DataControl::MineData();
    if (mine.freezingDisabled || !mine.FreezingData()) return 0;
    const BigDouble needed =
        mine.FreezingData()->FlamesNeeded(DataControl::PC().MineLevel() + untilLevelsToIce) - inventory.Liekkipoints();
    BigDouble left = coins, gained;
    std::vector<std::pair<MapUpgrade*, int>> bought;
    const std::size_t onThisPlanet = DataControl::PrestigeAliakset().HaePrestigenAlias().mapUpgradeCategories;
    for (std::size_t i = 0; i < std::min(onThisPlanet, mapUpgrades.size()) && gained < needed; ++i) {
        MapUpgrade& industry = *mapUpgrades[i];
        int levels = industry.GetMultibuyAmount(left, MultibuyCategory::Max);
        if (levels < 1 || !CanPay(left, industry.GetCurrentPrice(levels))) continue;
        if (industry.GetLiekkiKertyma(levels) > needed) {
            levels = std::clamp(KarttaObjAliakset::Instance().CalculateLevelsNeededToReachFlames(
                                    industry.Type(), needed, industry.Level()),
                                1, levels);
        }
        left = AfterPaying(left, industry.GetCurrentPrice(levels));
        gained += industry.GetLiekkiKertyma(levels);
        bought.emplace_back(&industry, levels);
    }
    const BigDouble spent = coins - left;
    inventory.ConsumeCoins(spent);
    for (auto [industry, levels] : bought) {
        industry->AddLevels(levels, false);
        if (Ref<GameMap> map = GameMap::Instance()) map->RefreshMapObjects(industry->Type(), industry->Level(), false);
    }
    inventory.AddFlames(gained, false);
    return spent;
}
