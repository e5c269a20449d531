#include <map>
#include <set>
#include <utility>

#include "core/DataControl.h"
#include "engine/data/Types.h"
#include "mine/data/BossesData.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "progression/PrestigeAliakset.h"
#include "progression/UnlockPoints.h"
#include "tests/mine/BalancePlayer.h"

namespace {

// The numbers that the game is played with.
class MineBalance : public BalancePlayer {
protected:
    const MineData& mine = DataControl::MineData();
    const MineShopData& shop = DataControl::MineShopData();
    const OresData& ores = DataControl::OresData();
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
};
INSTANTIATE_TEST_SUITE_P(Both, MineBalance, bothBalances);

TEST_P(MineBalance, OresGrowAsFastAsThePlayer) {
    BigDouble before;
    for (int level = 1; level <= road.aliakset.back().maxLevel; ++level) {
        SCOPED_TRACE(level);
        const auto [hp, value] = ores.GetAverageHpAndValueOfLevel(level, false);
        EXPECT_GT(hp, before);
        EXPECT_TRUE(level == 1 || hp < before * 2.5) << "a wall, even for one new ore";
        EXPECT_NEAR((value / hp).ToDouble(), 0.1, 0.001) << "no level pays better than another";
        before = hp;
    }
    // One block of obsidian takes as long as 9 ordinary ores, and pays as much.
    SaveS::SetKey("KaivosLevel", 99);
    const SpecialOre& obsidian = ores.GetSpecialOre(99);
    EXPECT_NEAR((obsidian.BaseHP() / ores.GetAverageBaseHpOfLevel()).ToDouble(), 9, 0.5);
    EXPECT_NEAR((obsidian.BaseValue() / obsidian.BaseHP()).ToDouble(), 0.1, 0.001);
}

TEST_P(MineBalance, TiersGetDearerAndStronger) {
    std::map<std::string, const MineUpgradeData*> lastOf;  // each series, such as "Tap" of "Tap_3"
    for (int tier = 1; tier <= shop.laterTiers.tierCount; ++tier) {
        SCOPED_TRACE(tier);
        EXPECT_TRUE(tier == 1 || shop.tierData.GetTierData(tier).requiredUpgradeCount >
                                     shop.tierData.GetTierData(tier - 1).requiredUpgradeCount);
        for (const MineUpgradeData* upgrade : shop.HaeTierinUpgradet(tier)) {
            const std::string series = upgrade->ID.substr(0, upgrade->ID.find('_'));
            const MineUpgradeData* before = std::exchange(lastOf[series], upgrade);
            if (!before) continue;
            const ExpLevelContent &now = upgrade->LevelContent(), &then = before->LevelContent();
            const BigDouble dearer = now.PriceOfLevel(1) / then.PriceOfLevel(1);
            EXPECT_GT(dearer, 1) << upgrade->ID;
            if (upgrade->typeData->tyyppi != MineUpgradeType::minerDamage) continue;
            const BigDouble stronger = now.EtuOfLevel(1) / then.EtuOfLevel(1);
            EXPECT_GT(stronger, 1) << upgrade->ID;
            EXPECT_GT(dearer, stronger) << upgrade->ID << " makes all before it worthless";
        }
    }
}

TEST_P(MineBalance, FlamesAreNeededEvenlyMore) {
    const std::vector<BigDouble>& limits = mine.FreezingData()->freezeLimits;
    EXPECT_TRUE(std::ranges::is_sorted(limits, std::less<BigDouble>()));
    EXPECT_EQ(limits.at(12), limits.at(11)) << "a boss needs no more";
    EXPECT_EQ(limits.at(13), limits.at(11));
    for (std::size_t level = 14; level < limits.size(); ++level) {
        EXPECT_LT(limits[level], limits[level - 1] * 1.5) << "ice would come all at once on level " << level;
    }
}

TEST_P(MineBalance, EveryKindOfOreFitsIntoTheStatistics) {
    EXPECT_EQ(ores.ores.size(), mine.oreUnlockLevels.size() + 1);
    EXPECT_TRUE(std::ranges::is_sorted(mine.oreUnlockLevels));
    EXPECT_LE(ores.ores.size(), 500u);
    EXPECT_LE(ores.extrat.size(), 50u);
    EXPECT_LE(ores.specialLevelOret.size(), 25u);
    EXPECT_EQ(ores.GetRandomSpecialOre().specialResurssiTyyppi, SpecialOreType::obsidian);
    for (const RarityArtifactData& chance : ores.artifactRarityData) {
        EXPECT_TRUE(ores.ArvoRaritynArtifacteista(chance.rarity)) << EnumName(chance.rarity);
    }
    std::set<std::string> names;
    for (const Ore& ore : ores.ores) EXPECT_TRUE(names.insert(ore.nimi.key).second) << ore.nimi.key << " comes twice";
}

TEST_P(MineBalance, BossesGuardEveryEnd) {
    std::set<int> levels;
    for (const BossLevelData& boss : mine.bossesData->bossLevels) {
        EXPECT_TRUE(levels.insert(boss.spawnLevel).second) << "two bosses on level " << boss.spawnLevel;
        EXPECT_TRUE(boss.bossData);
    }
    for (const PrestigeAlias& planet : road.aliakset) {
        EXPECT_TRUE(levels.contains(planet.maxLevel - 1)) << "planet " << planet.Planet();
        EXPECT_FALSE(levels.contains(planet.maxLevel)) << "planet " << planet.Planet();
    }
    for (std::size_t i = 1; i < road.galaxies.size(); ++i) {
        auto [level, planet] = road.galaxies[i].unlockPoint;
        EXPECT_TRUE(levels.contains(level - 1)) << "galaxy " << i + 1;
        EXPECT_LT(level, road.aliakset.at(planet - 1).maxLevel);
        EXPECT_GT(level, road.aliakset.at(planet - 2).maxLevel) << "it would open as soon as the planet is reached";
    }
}

TEST_P(MineBalance, ThePitHoldsItsChestsOnEveryPlanet) {
    for (int planet = 0; planet < std::ssize(road.aliakset); ++planet) {
        for (int galaxy : {0, 1})
            EXPECT_GT(mine.MineshaftRewardCount(planet, galaxy), mine.GetChestCountInPlanet(planet + 1));
    }
    for (std::size_t i = 1; i < road.aliakset.size(); ++i) {
        EXPECT_GT(road.aliakset[i].maxLevel, road.aliakset[i - 1].maxLevel);
        EXPECT_GT(road.aliakset[i].skipPrice, 0) << "planet " << i + 1;
    }
}

TEST_P(MineBalance, EveryMinerCanBeHired) {
    std::set<std::string> ids;
    for (const AutominerinHahmoSetup& miner : shop.autominerhahmot) {
        EXPECT_LE(miner.UnlockTier(), shop.laterTiers.tierCount) << EnumName(miner.autominer);
        EXPECT_EQ(miner.skins.at(0).damagelisa, 0) << "it would count before anybody owns it";
        for (const AutominerSkin& skin : miner.skins) EXPECT_TRUE(ids.insert(skin.ID).second) << skin.ID;
    }
    // Saves know upgrades by their IDs.
    for (const MineUpgradeData& upgrade : shop.mineUpgradeData) {
        EXPECT_TRUE(ids.insert(upgrade.ID).second) << upgrade.ID;
        EXPECT_TRUE(upgrade.LevelContent().IsValidMilestone()) << upgrade.ID;
    }
    for (const DiamondUpgradeData& upgrade : shop.timanttiUpgradet) EXPECT_TRUE(ids.insert(upgrade.ID).second);
    // The tutorial's first ore pays the first of them, its next two ores the second.
    EXPECT_EQ(shop.mineUpgradeData[0].typeData->tyyppi, MineUpgradeType::tapUpgrade);
    EXPECT_EQ(shop.mineUpgradeData[1].typeData->tyyppi, MineUpgradeType::minerDamage);
    for (int i = 0; i < std::ssize(shop.kaivosBoostit); ++i) EXPECT_EQ(shop.kaivosBoostit[i].ID, i);
}

// Each feature after those that lead to it, and within the planet that it is for.
TEST_P(MineBalance, FeaturesOpenInOrder) {
    const UnlockPoints& points = DataControl::UnlockPoints();
    using Point = ProgressPoint UnlockPoints::*;
    const std::pair<Point, Point> order[] = {
        {&UnlockPoints::mineshaft, &UnlockPoints::epicChestTutorial},
        {&UnlockPoints::shop, &UnlockPoints::epicChestTutorial},
        {&UnlockPoints::shop, &UnlockPoints::ensimmainenOffer},
        {&UnlockPoints::ensimmainenOffer, &UnlockPoints::endlessOffers},
        {&UnlockPoints::kaivoskauppaMultibuy, &UnlockPoints::multibuyTutorial},
        {&UnlockPoints::map, &UnlockPoints::liekkikauppaMultibuy},
        {&UnlockPoints::adBoostNappi, &UnlockPoints::adBoostTutorial},
        {&UnlockPoints::officeView, &UnlockPoints::officeRepair},
        {&UnlockPoints::officeRepair, &UnlockPoints::parkingLot},
        {&UnlockPoints::officeRepair, &UnlockPoints::skinCustomization},
        {&UnlockPoints::gameEventsButton, &UnlockPoints::gameEvents},
    };
    for (const auto& [first, then] : order) EXPECT_LE(points.*first, points.*then) << (points.*then).ToString();
    const DataNode all = WriteFields(FieldsOf<UnlockPoints>(), &points);
    for (const auto& [name, node] : all.Children()) {
        if (!node.IsObject()) continue;
        const int level = static_cast<int>(node.Get("kaivoslevel").Number());
        EXPECT_GT(level, 0) << name;
        EXPECT_LT(level, road.aliakset.at(static_cast<int>(node.Get("prestige").Number())).maxLevel) << name;
    }
}

}  // namespace
