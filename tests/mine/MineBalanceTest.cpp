#include <set>

#include "core/DataControl.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "progression/PrestigeAliakset.h"
#include "tests/mine/MinePlayer.h"

namespace {

// The numbers that the game is played with.
class MineBalance : public MinePlayer {
protected:
    const MineData& mine = DataControl::MineData();
    const MineShopData& shop = DataControl::MineShopData();
    const OresData& ores = DataControl::OresData();
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
};

void ExpectAbout(const BigDouble& amount, double expected, const std::string& what) {
    EXPECT_NEAR((amount / expected).ToDouble(), 1, 0.03) << what << " is " << amount << ", not " << expected;
}

TEST_F(MineBalance, OresGrowAsFastAsThePlayer) {
    for (auto [level, hp] :
         {std::pair{1, 20.0}, {10, 320}, {50, 5.4e4}, {100, 7.1e5}, {200, 4.3e7}, {500, 1.6e11}, {1000, 1.8e16}}) {
        ExpectAbout(ores.GetAverageHpOfLevel(level), hp, fmt::format("mean strength at level {}", level));
        auto [_, value] = ores.GetAverageHpAndValueOfLevel(level, false);
        ExpectAbout(value, hp / 10, fmt::format("mean value at level {}", level));
    }
    // One block of obsidian takes as long as 15 ordinary ores, and pays as much.
    SaveS::SetKey("KaivosLevel", 99);
    ExpectAbout(ores.GetSpecialOre(99).BaseHP() / ores.GetAverageBaseHpOfLevel(), 15, "obsidian");
}

TEST_F(MineBalance, TiersGetDearerAndStronger) {
    struct {
        int tier;
        std::vector<double> prices, benefits;  // in the order in which the shop shows them
        double ratio;
    } cases[] = {
        {1, {2, 4, 40, 80, 120}, {2, 1, 0.05, 2.5, 0.05}, 1.2},
        {2, {400, 800, 4e3, 8e3, 1.2e4}, {3.12, 6.25, 0.05, 15.6, 0.01}, 1.15},
        {3, {4e4, 8e4, 4e5, 8e5, 1.2e6}, {19.5, 39.1, 0.05, 97.7, 0.05}, 1.15},
        {4, {4e6, 8e6, 4e7, 8e7, 1.2e8}, {122, 244, 0.05, 610, 0.01}, 1.12},
    };
    for (const auto& c : cases) {
        std::vector<const MineUpgradeData*> upgrades = shop.HaeTierinUpgradet(c.tier);
        ASSERT_EQ(upgrades.size(), c.prices.size());
        for (std::size_t i = 0; i < upgrades.size(); ++i) {
            ExpectAbout(upgrades[i]->LevelContent().PriceOfLevel(1), c.prices[i], upgrades[i]->ID + "'s price");
            ExpectAbout(upgrades[i]->LevelContent().EtuOfLevel(1), c.benefits[i], upgrades[i]->ID + "'s benefit");
        }
        ExpectAbout(upgrades[0]->LevelContent().PriceOfLevel(2) / c.prices[0], c.ratio, "the second level's price");
    }
    for (auto [tier, needed] : {std::pair{1, 60}, {2, 160}, {3, 300}, {4, 480}, {54, 60480}}) {
        EXPECT_EQ(shop.tierData.GetTierData(tier).requiredUpgradeCount, needed);
    }
}

TEST_F(MineBalance, FlamesAreNeededEvenlyMore) {
    const std::vector<BigDouble>& limits = mine.FreezingData()->freezeLimits;
    for (auto [level, flames] : {std::pair{8, 20.0}, {50, 3.43e3}, {150, 8.9e7}, {250, 8e10}, {850, 1.93e25}}) {
        ExpectAbout(limits.at(level), flames, fmt::format("flames at level {}", level));
    }
    EXPECT_EQ(limits.at(12), limits.at(11)) << "a boss needs no more";
    EXPECT_EQ(limits.at(13), limits.at(11));
    EXPECT_TRUE(std::ranges::is_sorted(limits, std::less<BigDouble>()));
}

TEST_F(MineBalance, EveryKindOfOreFitsIntoTheStatistics) {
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

TEST_F(MineBalance, BossesGuardEveryEnd) {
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

TEST_F(MineBalance, ThePitHoldsItsChestsOnEveryPlanet) {
    for (int planet = 0; planet < std::ssize(road.aliakset); ++planet) {
        for (int galaxy : {0, 1})
            EXPECT_GT(mine.MineshaftRewardCount(planet, galaxy), mine.GetChestCountInPlanet(planet + 1));
    }
    for (std::size_t i = 1; i < road.aliakset.size(); ++i) {
        EXPECT_GT(road.aliakset[i].maxLevel, road.aliakset[i - 1].maxLevel);
        EXPECT_GT(road.aliakset[i].skipPrice, 0) << "planet " << i + 1;
    }
}

TEST_F(MineBalance, EveryMinerCanBeHired) {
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

}  // namespace
