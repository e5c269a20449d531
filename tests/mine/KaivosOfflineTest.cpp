#include "economy/UpgradeControl.h"
#include "mine/MineValues.h"
#include "mine/MultioreResult.h"
#include "mine/data/MineShopData.h"
#include "mine/data/OresData.h"
#include "tests/ExpectError.h"
#include "tests/mine/MineAtWork.h"

namespace {

class KaivosOffline : public MineAtWork {
protected:
    // Somebody who breaks that many average ores a second.
    void Hire(double oresPerSecond) {
        const BigDouble hp = DataControl::OresData().GetAverageHpOfLevel();
        kaivos->mineValues->UpdateMinerDamage(0, hp * oresPerSecond);
    }
    BigDouble Away(double seconds, bool usedTimewarp = false) {
        return kaivos->PassTimeAndGetOfflineMoney(seconds, 0, 0, usedTimewarp).coins;
    }
};

// For tuning: the same hour away, and with the mine working before the player's eyes, who does nothing but look.
TEST_F(KaivosOffline, AnHourAwayPaysAboutWhatAnHourOfWorkDoes) {
    for (double oresPerSecond : {0.1, 1.0, 10.0}) {
        Start(63);
        Hire(oresPerSecond);
        const BigDouble before = inventory->Coins();
        for (int i = 0; i < 3600 * 20; ++i) World::Update(0.05);
        const BigDouble worked = inventory->Coins() - before;
        const int levelWorked = Level();
        Start(63);
        Hire(oresPerSecond);
        const BigDouble paid = Away(3600);
        const double ratio = (paid / worked).ToDouble();
        fmt::print("{} ores a second: an hour away pays {:.2f} times an hour of work, to level {} instead of {}\n",
                   oresPerSecond, ratio, Level(), levelWorked);
        EXPECT_GT(ratio, 1);
        EXPECT_LT(ratio, 3);
    }
}

TEST_F(KaivosOffline, AnErrorHalfWayKeepsNoOresBack) {
    Start(63);
    Hire(0.5);
    World::DestroyNow(inventory);
    AllowErrors("");
    EXPECT_THROW(Away(3600), std::exception);
    EXPECT_TRUE(kaivos->AllowBringingNewOres());
}

TEST_F(KaivosOffline, OnlySoLongIsPaid) {
    Start(63);
    Hire(0.5);
    const double limit = UpgradeControl::Instance()->Offlineaika();
    const BigDouble hour = Away(limit);
    EXPECT_GT(hour, 0);
    const auto share = [&](const BigDouble& coins) { return (coins / hour).ToDouble(); };
    Start(63);
    EXPECT_EQ(Away(limit), 0) << "nobody works there";
    Hire(0.5);
    EXPECT_NEAR(share(Away(limit * 10)), 1, 0.1);
    Start(63);
    Hire(0.5);
    EXPECT_GT(share(Away(limit * 10, true)), 8) << "a time warp knows no limit";

    Start(63);
    Hire(0.5);
    kaivos->promisedTimewarpEarnings = hour * 1e6;
    EXPECT_EQ(Away(60, true), hour * 1e6);
    EXPECT_LT(Away(60, true), hour) << "a promise is kept once";
}

TEST_F(KaivosOffline, WhatRunsMeanwhileCountsForItsTime) {
    const auto away = [&](double boosted) {
        Start(63);
        Hire(0.5);
        return kaivos->PassTimeAndGetOfflineMoney(3600, boosted, 0, false).coins;
    };
    const BigDouble plain = away(0);
    EXPECT_NEAR((away(1800) / plain).ToDouble(), 1.5, 0.1);
    EXPECT_NEAR((away(1e9) / plain).ToDouble(), 2, 0.1);

    // Automatic purchases are made with what was earned until then.
    Start(63);
    Hire(0.5);
    const auto levelsBought = [&] {
        int levels = 0;
        for (const auto& upgrade : kaivos->mineUpgrades) levels += upgrade->Level();
        return levels;
    };
    const int before = levelsBought();
    kaivos->PassTimeAndGetOfflineMoney(3600, 0, 1800, false);
    EXPECT_GT(levelsBought(), before);
}

TEST_F(KaivosOffline, EachLevelIsToldOnce) {
    Start(5);
    Hire(2);
    int told = 0;
    kaivos->OnLevelsUp.Add(Ref<Entity>(&*pc), [&](int levels) { told += levels; });
    kaivos->MineMultioresByCount(static_cast<int>(kaivos->level->XPTillNextLevel()) - 1, false);
    Away(600);  // the ore on the ground ends the level
    EXPECT_GT(Level(), 6);
    EXPECT_EQ(told, Level() - 5);
    WaitForOre();
}

}  // namespace
