#include "mine/data/MineData.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/TimewarpAliakset.h"
#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Reader.h"
#include "engine/data/Types.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "foundation/texts/Language.h"
#include "mine/Kaivos.h"
#include "mine/MineLevelMilestone.h"
#include "mine/MineValues.h"
#include "mine/OreStats.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "progression/PrestigeAliakset.h"
#include "progression/cards/CardsData.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

template <class T>
T FromData(const std::string& json) {
    T record;
    Reader reader("record");
    TypeOf<T>().Read(DataNode::Parse(json), &record, reader);
    return record;
}

class MineRecords : public MinePlayer {};

TEST_F(MineRecords, MilestonesAreFoundFromAnyLevel) {
    const std::vector<MineLevelMilestone>& all = kaivos->Milestones();
    const int last = static_cast<int>(all.size()) - 1;
    ASSERT_GT(last, 2);
    const struct {
        int level, reached, next;
    } cases[] = {{0, 0, 1},
                 {all[1].level - 1, 0, 1},
                 {all[1].level, 1, 2},
                 {all[2].level, 2, 3},
                 {all[last].level - 1, last - 1, last},
                 {all[last].level, last, last},
                 {1'000'000, last, last}};
    for (const auto& [level, reached, next] : cases) {
        SCOPED_TRACE(level);
        SaveS::SetKey("KaivosLevel", level);
        EXPECT_EQ(&MineData::HaeMilestone(level), &all[reached]);
        EXPECT_EQ(&MineData::HaeSeuraavaMilestone(level), &all[next]);
        EXPECT_EQ(MineData::HaeMilestoneInd(), reached);
    }
}

TEST_F(MineRecords, LevelsMultiplyWithinTheirRows) {
    MineData mine = FromData<MineData>(R"({"oreUnlockLevels": [5, 10, 20], "mineLevelValues": [
        {"lastActiveLevel": 10, "requiredBlocks": 5, "blockValueAndHPMultiplier": 2},
        {"lastActiveLevel": 20, "requiredBlocks": 8, "blockValueAndHPMultiplier": 3}]})");
    for (auto [level, multiplier] :
         {std::pair{1, 1.0}, {5, 16}, {10, 512}, {11, 1536}, {20, 512 * 59049.0}, {25, 512 * 59049.0}, {5, 16}}) {
        EXPECT_NEAR(mine.CalculateLevelMultiplier(level).ToDouble(), multiplier, multiplier * 1e-9) << level;
    }
    for (auto [level, blocks] : {std::pair{1, 5}, {10, 5}, {11, 8}, {99, 8}}) {
        EXPECT_EQ(mine.GetDataForMineLevel(level).requiredBlocks, blocks) << level;
    }
    for (auto [level, ores] : {std::pair{4, 1}, {5, 2}, {10, 3}, {19, 3}}) EXPECT_EQ(mine.OrejaAvattu(level), ores);
    EXPECT_EQ(mine.OrejaAvattu(20), std::ssize(DataControl::OresData().ores));
    EXPECT_EQ(mine.UnlockedOreIndex(10), 2);
    EXPECT_EQ(mine.UnlockedOreIndex(11), -1);
}

TEST_F(MineRecords, SpecialLevelsComeBeforeTheTens) {
    SpecialLevelData levels = FromData<SpecialLevelData>(R"({"ranges": [
        {"tillLevel": 50, "levelEntries": [{"levelsPerInterval": 2}, {"type": "gold", "oresPerLevel": 4}]},
        {"tillLevel": 200, "interval": 25, "levelEntries": [{"oresPerLevel": 6}]}]})");
    struct {
        int level, ores;
        SpecialOreType type;
    } cases[] = {{7, 0, {}},  {8, 3, {}},  {9, 3, {}},  {10, 0, {}}, {18, 0, {}},  {19, 4, SpecialOreType::gold},
                 {28, 3, {}}, {49, 3, {}}, {59, 0, {}}, {74, 6, {}}, {200, 0, {}}, {209, 0, {}}};
    for (const auto& c : cases) {
        EXPECT_EQ(levels.GetOresForLevel(c.level), c.ores) << c.level;
        EXPECT_EQ(levels.GetSpecialOreType(c.level), c.type) << c.level;
    }
    EXPECT_TRUE(SpecialLevelData().IsSpecialLevel(29));
    EXPECT_FALSE(SpecialLevelData().IsSpecialLevel(30));
}

TEST_F(MineRecords, FlamesKeepLevelsFromFreezing) {
    EXPECT_EQ(FreezingData::GetIndexFromLevel(4999), 4999);
    EXPECT_EQ(FreezingData::GetIndexFromLevel(5009), 5000);
    EXPECT_EQ(FreezingData::GetLevelRangeFromIndex(5001), std::pair(5010, 5019));

    const MineData& mine = DataControl::MineData();
    const FreezingData& ice = *mine.FreezingData();
    EXPECT_LT(ice.FlamesNeeded(5), 0) << "before the map opens";
    for (int level : {20, 150, 460}) {
        EXPECT_EQ(mine.MaxUnfrozenLevelWithFlameAmount(ice.FlamesNeeded(level)), level);
        EXPECT_EQ(mine.MaxUnfrozenLevelWithFlameAmount(ice.FlamesNeeded(level) * 0.99), level - 1);
    }
    EXPECT_EQ(mine.MaxUnfrozenLevelWithFlameAmount(BigDouble(1, 300)), mine.maxLevel + 100);
}

TEST_F(MineRecords, ThePitsCycleGoesOnWhereTheLastPlanetLeftIt) {
    MineData mine = FromData<MineData>(R"({"chestCountInPlanet": [1, 2],
        "mineshaftRewardCycleInFirstPlanet": [{"tyyppi": "chest"}],
        "mineshaftRewardCycle": [{"tyyppi": "coins"}, {"tyyppi": "chest"}, {"tyyppi": "chest"}, {"tyyppi": "coins"}]})");
    EXPECT_EQ(mine.MineshaftRewardCount(0, 0), 1);
    EXPECT_EQ(mine.MineshaftRewardCycleStartIndex(1, 0), 0);
    EXPECT_EQ(mine.MineshaftRewardCount(1, 0), 3);
    EXPECT_EQ(mine.MineshaftRewardCycleStartIndex(2, 0), 3);
    EXPECT_EQ(mine.MineshaftRewardCount(2, 0), 4);
    EXPECT_EQ(mine.MineshaftRewardCycleStartIndex(1, 1), 2) << "other galaxies have no first planet of their own";

    mine.mineshaftRewardCycle = {RewardHolder()};
    ExpectError("no chests in the reward cycle");
    EXPECT_EQ(mine.MineshaftRewardCycleStartIndex(2, 0), 0);
}

TEST_F(MineRecords, UpgradesAddUp) {
    MineValues values;
    values.minerUpgrades = {{.minerInd = -1}, {.minerInd = 0}, {.minerInd = 0}};
    values.skinDamageMultipliers = {1.5f};
    values.allMinerDPSUpgrades.resize(2);
    values.tapDamage.resize(2);
    values.CalculateAll();
    EXPECT_EQ(values.TapDamage, 1);
    EXPECT_EQ(values.AllMinerDPS, 1);

    for (int i : {0, 1, 2}) values.UpdateMinerDamage(i, 10);
    EXPECT_EQ(values.MinerDamageTotal, 10 + 1.5 * 20);
    values.UpdateAllMinerDPS(0, 0.5);
    values.UpdateAllMinerDPS(1, 1);
    EXPECT_EQ(values.AllMinerDPS, 3);
    EXPECT_EQ(values.DamageOfMiner.at(-1), 30);
    EXPECT_EQ(values.GetMinerTotalDamage(0), 90);
    EXPECT_EQ(values.GetTotalDamageOfMinerUpgrade(1), 45);
    values.UpdateTapDamage(1, 7);
    EXPECT_EQ(values.TapDamage, 7);
}

TEST_F(MineRecords, WhatIsLookedForIsFoundOrThereIsNone) {
    const MineShopData& shop = DataControl::MineShopData();
    EXPECT_EQ(shop.HaeEpicUpgradeIDlla(shop.timanttiUpgradet[2].ID), &shop.timanttiUpgradet[2]);
    EXPECT_EQ(shop.HaeEpicUpgradeIDlla(shop.mineUpgradeData[2].ID), nullptr);

    const TimewarpAliakset warps{{{.ID = 0, .timewarpAika = 60}, {.ID = 1, .timewarpAika = 90, .inventoryItem = true}}};
    EXPECT_EQ(warps.HaeAjalla(60), &warps.data[0]);
    EXPECT_EQ(warps.HaeAjalla(61), nullptr);
    EXPECT_EQ(warps.HaeIDlla(1), &warps.data[1]);
    EXPECT_EQ(warps.HaeIDlla(0), nullptr) << "nobody keeps it";

    const std::vector<const Card*> cards = DataControl::AllCards();
    const auto& events = DataControl::EventsData().events;
    EXPECT_EQ(cards.front(), &DataControl::CardsData().cards.front());
    EXPECT_EQ(cards.at(DataControl::CardsData().cards.size()), &events.front()->kortit->cards.front());
    EXPECT_EQ(cards.back(), &events.back()->kortit->cards.back());

    kaivos->mineValues = std::make_unique<MineValues>(shop);
    const MinerUpgradeValues& miner = kaivos->mineValues->minerUpgrades.at(3);
    EXPECT_EQ(miner.AutominerInd(), 3);
    EXPECT_EQ(MinerUpgradeValues{.upgradeDataInd = -1}.AutominerInd(), 0);
    EXPECT_FALSE(MinerUpgradeValues().IsRealMiner());
    EXPECT_EQ(MinerUpgradeValues().LinkedCardLevel(), 0);
}

TEST_F(MineRecords, IceBreaksFirst) {
    const OresData& ores = DataControl::OresData();
    OreStats ore(ores.ores[0], 5, true, false);
    EXPECT_NEAR(ore.MaxHP().ToDouble(), 20.0 / 15, 1e-9);
    ore.AddDamage(2);
    EXPECT_TRUE(ore.IsFullyMined());
    ore.OnIceLayerMined();
    EXPECT_EQ(ore.MaxHP(), 20);
    EXPECT_EQ(ore.HPLeft(), 15);
    ore.AddDamage(14.9999);
    EXPECT_TRUE(ore.IsFullyMined()) << "what rounding has lost counts";
    kaivos->mineValues->MinerDamageTotal = 4;
    EXPECT_EQ(ore.TimeToMine(), 5);
    EXPECT_LT(ore.TimeLeftToMine(), 1);
    kaivos->mineValues->MinerDamageTotal = 0;
    EXPECT_GT(ore.TimeToMine(), 1e40) << "without miners";
    EXPECT_FALSE(OreStats(ores.extrat[0], 0, true, false).IsFrozen());

    auto saved = OreSaveData::TryParse(OreStats(ores.extrat[3], 4, false, false).GetSaveJson()).value();
    EXPECT_EQ(&saved.Ore(), &ores.extrat[3]);
    EXPECT_EQ(saved.damageDealt, 4);
}

TEST_F(MineRecords, WhatTheNextOreMayBe) {
    const OresData& ores = DataControl::OresData();
    const MineData& mine = DataControl::MineData();
    for (const int newest : {0, 2, 9}) {
        const int level = mine.GetOreUnlockLevel(newest);
        for (int i = 0; i < 50; ++i) {
            const int ind = ores.GetRandomOreByLevel(level, false, false).Ind();
            EXPECT_TRUE(newest - mine.maxOreCountPerLevel < ind && ind <= newest) << "ore " << ind << " on " << level;
        }
    }
    EXPECT_EQ(&ores.GetRandomOreByLevel(9, true, true), &ores.GetSpecialOre(9));

    OresData rich;
    rich.extrat = ores.extrat;
    rich.artifactRarityData = {{Rarity::rare, 0.5f}, {Rarity::epic, 0.5f}};
    std::map<Rarity, int> found;
    for (int i = 0; i < 1000; ++i) {
        if (const Artifact* artifact = rich.GetRandomArtifact()) found[artifact->rarity]++;
    }
    EXPECT_NEAR(found[Rarity::rare], 500, 80);
    EXPECT_NEAR(found[Rarity::epic], 250, 80);
    rich.useArtifacts = false;
    EXPECT_FALSE(rich.GetRandomArtifact());
}

TEST_F(MineRecords, WhatOresAreWorthOnAverage) {
    const OresData& ores = DataControl::OresData();
    const MineData& mine = DataControl::MineData();
    EXPECT_DOUBLE_EQ(ores.ores[0].ValHpRatio().ToDouble(), 2 / 20.0);
    EXPECT_EQ(ores.HaeLevelinKeskiarvollinenArvokertyma(1), 2 * mine.OresOfLevel(1));
    // The second ore is worth more, by so much.
    const int level = mine.GetOreUnlockLevel(1);
    SaveS::SetKey("KaivosLevel", level);
    const double mean = 2 * (1 + mine.valueGrowthExponentBase) / 2;
    EXPECT_NEAR((ores.HaeLevelinKeskiarvollinenArvokertyma(level) / mine.CalculateLevelMultiplier(level)).ToDouble(),
                mean * mine.GetDataForMineLevel(level).requiredBlocks, 1e-6);
    EXPECT_EQ(ResurssitExtensions::MuunnaResursseiksi({2, 0}), (std::vector{&ores.ores[2], &ores.ores[0]}));

    OresData rich;
    rich.extrat.resize(3);
    rich.extrat[1].rarity = rich.extrat[2].rarity = Rarity::rare;
    rich.extrat[2].arvoKerroin = 2 * rich.extrat[1].arvoKerroin;
    EXPECT_EQ(rich.RarityArtifactinKeskimaarainenArvo(Rarity::rare), ResurssitExtensions::Arvo(rich.extrat[1]) * 1.5);
    EXPECT_EQ(rich.RarityArtifactinKeskimaarainenArvo(Rarity::epic), 0) << "there is none";
}

TEST_F(MineRecords, AnOreIsFoundByItsKeyInAnyLanguage) {
    const OresData& ores = DataControl::OresData();
    Localization::SetCurrentLanguage(Language::Finnish);
    EXPECT_EQ(ores.GetOreByName(ores.ores[2].nimi.key), &ores.ores[2]);
    EXPECT_EQ(ores.GetOreByName(ores.extrat[1].LabelTeksti()), &ores.extrat[1]);
    EXPECT_EQ(ores.GetOreByName("no such ore"), nullptr);
}

TEST_F(MineRecords, CoinsPayForSeveralLevelsAtOnce) {
    const MineUpgradeData& tap = DataControl::MineShopData().mineUpgradeData[0];
    EXPECT_EQ(tap.AmountPurchasable(0, 0), 1) << "so that its price can be shown";
    EXPECT_EQ(tap.AmountPurchasable(0, tap.LevelContent().PriceOfLevels(0, 3)), 3);
    EXPECT_EQ(tap.AmountPurchasable(998, BigDouble(1, 200)), 2);
    EXPECT_EQ(tap.AmountPurchasable(1000, BigDouble(1, 200)), 0);
    EXPECT_EQ(tap.AmountPurchasableToNextMilestone(0, 1e9), 10);
    EXPECT_EQ(tap.AmountPurchasableToMilestonePercentage(10, 1e9, 0.1f), 2);
}

TEST_F(MineRecords, PlanetsEndAtTheLastOne) {
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
    EXPECT_EQ(road.HaePrestigenAlias(-3).Planet(), 1);
    EXPECT_EQ(road.HaePrestigenAlias(500).Planet(), std::ssize(road.aliakset));
    EXPECT_EQ(road.HaePrestigenAlias().PrestigeLampotila(), 2 * road.aliakset[0].maxLevel);
    EXPECT_EQ(road.NextGalaxyUnlockPoint(), road.galaxies[1].unlockPoint);
    EXPECT_EQ(road.GetGalaxy(99).unlockPoint.level, road.galaxies.back().unlockPoint.level);
    PeliControl::IsEvent = true;
    EXPECT_EQ(road.HaePrestigenAlias(7).PrestigeLampotila(), 10000);
    EXPECT_EQ(road.HaePrestigenAlias(7).mapUpgradeCategories, road.aliakset[0].mapUpgradeCategories);
    EXPECT_EQ(road.HaePrestigenAlias(7).Planet(), 0);
}

TEST_F(MineRecords, BrainsOpenUpgrades) {
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
    Ref<Inventory> inventory = pc->Object().Add<Inventory>();
    EXPECT_TRUE(road.GetUnclaimedBrainUpgrades().empty());
    inventory->AddGalaxyBrains(road.brainUpgrades[1].brainsNeeded);
    EXPECT_EQ(road.GetUnclaimedBrainUpgrades(), (std::vector{&road.brainUpgrades[0], &road.brainUpgrades[1]}));
}

}  // namespace
