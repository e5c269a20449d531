#include "mine/Kaivos.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "economy/UnlockPoints.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Prototype.h"
#include "foundation/Timer.h"
#include "foundation/TimerControl.h"
#include "mine/Boss.h"
#include "mine/LevelContentCap.h"
#include "mine/MineData.h"
#include "mine/MineShopData.h"
#include "mine/MineValues.h"
#include "mine/OreStats.h"
#include "mine/OresData.h"
#include "progression/ProgressPoint.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"
#include "ui/MusicManager.h"

namespace {

// The mine at work, though nobody sees it.
class KaivosTest : public MinePlayer {
protected:
    KaivosTest() {
        pc->SetEnabled(false);
        Prototype::Get("MusicManager").Make(nullptr);
        MusicManager::Instance()->Init(true);
    }

    void Start(int level = 1) {
        SaveS::SetKey("KaivosLevel", level);
        SaveS::SetKey("KaivosExp", 0.0);
        Inventory::Stats().maxLevelReached = level;
        Open();
    }
    void Open() {
        inventory->Init(false);
        Flames(1e30);
        kaivos->Init();
    }
    // Another start with what was saved.
    void Restart() {
        kaivos->SaveData();
        World::DestroyNow(kaivos);
        kaivos = pc->Object().Add<Kaivos>();
        Open();
    }
    // As many as that; 0 freezes the mine where it can freeze.
    void Flames(double count) {
        inventory->ResetFlames();
        inventory->AddFlames(count, true);
    }
    static void Run(double seconds) {
        for (int i = 0; i < seconds * 60; ++i) World::Update(1 / 60.0);
    }
    void WaitForOre() {
        for (int i = 0; i < 600 && !kaivos->IsCurrentOreReadyToMine(); ++i) World::Update(1 / 60.0);
        ASSERT_TRUE(kaivos->IsCurrentOreReadyToMine());
    }
    void BreakOre() {
        WaitForOre();
        kaivos->DealDamage(kaivos->CurrentOreHPLeft(), DamageType::Cheat, -1, false);
    }
    int Level() const { return kaivos->level->Level(); }
    double Xp() const { return kaivos->level->CurrentLevelXP(); }

    Ref<TimerControl> timers = pc->Object().Add<TimerControl>();
};

TEST_F(KaivosTest, TapsBreakOresThatPayAndTeach) {
    Start();
    int mined = 0, levels = 0;
    kaivos->OnOresMined.Add(Ref<Entity>(&*pc), [&](int count) { mined += count; });
    kaivos->OnLevelsUp.Add(Ref<Entity>(&*pc), [&](int count) { levels += count; });
    kaivos->OnMineClicked({}, false);
    EXPECT_EQ(kaivos->oreStats->TargetDamageDealt(), 0) << "it is still on the cart";
    WaitForOre();
    kaivos->IsTappingLocked = true;
    kaivos->OnMineClicked({}, false);
    EXPECT_EQ(kaivos->oreStats->TargetDamageDealt(), 0);
    kaivos->IsTappingLocked = false;

    for (int taps = 0; Level() == 1 && taps < 1000; ++taps) {
        kaivos->OnMineClicked({}, false);
        Run(0.1);
    }
    EXPECT_EQ(Level(), 2);
    EXPECT_EQ(levels, 1);
    EXPECT_EQ(mined, DataControl::MineData().GetDataForMineLevel(1).requiredBlocks);
    EXPECT_GE(inventory->Coins(), DataControl::MineData().firstOreValue * mined);
    EXPECT_EQ(Inventory::Stats().maxLevelReached, 2);
}

TEST_F(KaivosTest, TheOreUnderWorkIsThereAgain) {
    Start(8);
    WaitForOre();
    const OreData& ore = kaivos->oreStats->Data();
    kaivos->DealDamage(kaivos->oreStats->MaxHP() / 2, DamageType::Cheat, -1, false);
    const BigDouble dealt = kaivos->oreStats->TargetDamageDealt();
    Restart();
    EXPECT_EQ(&kaivos->oreStats->Data(), &ore);
    EXPECT_NEAR((kaivos->oreStats->TargetDamageDealt() / dealt).ToDouble(), 1, 1e-6);

    // On its way it isn't saved, nor is what an earlier save had.
    Restart();
    Restart();
    EXPECT_EQ(kaivos->oreStats->TargetDamageDealt(), 0);
}

TEST_F(KaivosTest, IceMustBreakFirstAndTeachesNothing) {
    const int freezing = DataControl::UnlockPoints().map.kaivoslevel;
    Start(freezing + 5);
    BreakOre();
    Flames(0);
    WaitForOre();
    BreakOre();
    const double xp = Xp();
    int seen = 0;
    kaivos->OnEveryOreMined.Add(Ref<Entity>(&*pc), [&](const OreData&, bool) { ++seen; });
    WaitForOre();
    ASSERT_TRUE(kaivos->IsFrozen() && kaivos->oreStats->IsFrozen());
    const BigDouble hp = kaivos->oreStats->StartHP;
    BreakOre();
    EXPECT_FALSE(kaivos->oreStats->IsFrozen());
    EXPECT_EQ(kaivos->oreStats->HPLeft(), hp);
    EXPECT_EQ(seen, 0);
    BreakOre();
    EXPECT_EQ(seen, 1);
    EXPECT_EQ(Xp(), xp);

    WaitForOre();
    Flames(1e30);
    kaivos->OnJaaLoppu();
    EXPECT_FALSE(kaivos->oreStats->IsFrozen()) << "it thaws where it lies";
}

TEST_F(KaivosTest, OresThatWereCalledForComeFirst) {
    Start(10);
    const OresData& ores = DataControl::OresData();
    ExpectError("There is no ore Nonsense to bring");
    kaivos->oreQueue = {"Nonsense", ores.extrat.at(1).nimi.key, ores.ores.at(0).nimi.Value()};
    for (const OreData* expected :
         {static_cast<const OreData*>(&ores.extrat.at(1)), static_cast<const OreData*>(&ores.ores.at(0))}) {
        BreakOre();
        EXPECT_EQ(&kaivos->oreStats->Data(), expected);
    }
}

// -- bosses --

class BossTest : public KaivosTest {
protected:
    BossTest() {
        const auto& bosses = DataControl::MineData().bossesData->bossLevels;
        bossLevel = bosses.at(0).spawnLevel;
        Start(bossLevel);
    }
    // A blow for each time that it takes.
    void Beat() {
        while (kaivos->IsBossSpawned()) {
            kaivos->DealDamage(kaivos->currentBoss->startHp / 4, DamageType::AutoMiner, -1, false);
        }
    }
    int bossLevel;
};

TEST_F(BossTest, BlocksTheLevelUntilHeIsBeaten) {
    ASSERT_TRUE(kaivos->IsBossLevelActive);
    for (int i = 0; i < 30; ++i) BreakOre();
    EXPECT_EQ(Xp(), 0);
    const BigDouble coins = inventory->Coins();
    EXPECT_GT(coins, 0);

    kaivos->SpawnBossIfBossLevelActive();
    ASSERT_TRUE(kaivos->IsBossSpawned());
    const BigDouble hp = kaivos->currentBoss->HP();
    kaivos->DealDamage(100, DamageType::Tap, -1, false);
    kaivos->DealDamage(100, DamageType::Explosive, -1, false);
    EXPECT_NEAR((hp - kaivos->currentBoss->HP()).ToDouble(), 150, 1e-3) << "he shrugs off half of a tap";
    Beat();
    EXPECT_EQ(Level(), bossLevel + 1);
    EXPECT_FALSE(kaivos->IsBossLevelActive);
    EXPECT_EQ(kaivos->MaxBossDefeated(), ProgressPoint(bossLevel, 0));
    EXPECT_GT(inventory->Coins(), coins);

    BreakOre();
    BreakOre();
    const double xp = Xp();
    EXPECT_GT(xp, 0);
    Restart();
    EXPECT_EQ(Level(), bossLevel + 1);
    EXPECT_EQ(Xp(), xp) << "what was learnt since the boss stays";
}

TEST_F(BossTest, GoesWhenHisTimeIsOverAndCanBeFoughtAgain) {
    WaitForOre();
    kaivos->SpawnBossIfBossLevelActive();
    Run(kaivos->currentBoss->levelData.timeLimitSeconds + 1);
    EXPECT_FALSE(kaivos->IsBossSpawned());
    EXPECT_TRUE(kaivos->IsBossLevelActive);
    EXPECT_EQ(Level(), bossLevel);
    kaivos->SpawnBossIfBossLevelActive();
    EXPECT_TRUE(kaivos->IsBossSpawned());
    kaivos->DespawnBoss();
    BreakOre();
    WaitForOre();
}

TEST_F(BossTest, NoOreComesDuringAFight) {
    WaitForOre();
    kaivos->SpawnBossIfBossLevelActive();
    kaivos->PassTimeAndGetOfflineMoney(60, 0, 0, true);
    EXPECT_FALSE(kaivos->AllowBringingNewOres()) << "time that passes meanwhile changes nothing";
    Beat();
    EXPECT_TRUE(kaivos->AllowBringingNewOres());
    BreakOre();
    WaitForOre();
}

TEST_F(BossTest, DevelopersLeapOverHim) {
    kaivos->SpawnBossIfBossLevelActive();
    kaivos->SetMineLevel(bossLevel + 3);
    EXPECT_EQ(Level(), bossLevel + 3);
    BreakOre();
    BreakOre();
    EXPECT_EQ(Xp(), 2);
    kaivos->SetMineLevel(bossLevel);
    EXPECT_TRUE(kaivos->IsBossLevelActive);
}

}  // namespace
