#include <functional>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "events/wheel/FortuneWheelSpinLoader.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "tasks/TaskController.h"
#include "tasks/pass/VipPassControl.h"
#include "tests/GameHarness.h"
#include "ui/UIControl.h"
#include "world/background/BackgroundController.h"

namespace {

const RewardHolder halfAnHour(RewardType::nMinutesOfProfit, 30);

// The first free one of the season that is worth some profit.
void ClaimRank() {
    VipPassControl& pass = *VipPassControl::Instance();
    int rank = 1;
    while (pass.Ranks().at(rank - 1).freeReward.reward.tyyppi != halfAnHour.tyyppi) ++rank;
    while (pass.RankLevel().Level() < rank) pass.PurchaseRank();
    pass.ClaimReward(false, rank, {});
}

void ClaimTask() {
    TaskController& tasks = *TaskController::Instance();
    tasks.AsetaSeuraavaSuorittamatonMainTask();
    tasks.GetCurrentMainTask()->rewards = {halfAnHour};
    tasks.AsetaKaikkiPisteetMainTask();
    tasks.ClaimMainTaskReward();
}

}  // namespace

TEST(PayOut, HoursOfProfitWaitUntilTheMineEarnsSomething) {
    GameHarness game({.scene = "Peli"});
    game.AwaitStreet();
    game.Run(2);
    const Inventory& inventory = DataControl::Inventory();
    const auto earn = [](double damage) { DataControl::Kaivos().mineValues->UpdateMinerDamage(0, damage); };
    for (const auto& [what, claim] :
         {std::pair<const char*, std::function<void()>>{"rank", ClaimRank}, {"task", ClaimTask}}) {
        SCOPED_TRACE(what);
        earn(0);
        const BigDouble before = inventory.Coins();
        claim();
        game.Run(1);
        game.Answer("Continue");
        EXPECT_EQ(inventory.Coins(), before);
        earn(1000);
        claim();
        game.Run(1);
        EXPECT_GT(inventory.Coins(), before + UpgradeControl::Instance()->CPS() * 60 * 25);
    }

    const auto wheel = BackgroundController::Instance()->WheelSpinLoader();
    UIControl::Instance()->OpenCustomWindow(FortuneWheelSpinLoader::WheelData().uiPrefab);
    game.Run(1);
    for (const bool earns : {false, true}) {
        earn(earns ? 1000 : 0);
        game.Tap("Stage/Base/Buttons/Spin");
        game.Run(0.5);
        EXPECT_EQ(wheel->IsFreeSpinAvailable(), !earns);
        if (!earns) game.Answer("Continue");
        game.Run(0.5);
    }
}

TEST(PayOut, WhatCantWaitCountsWithACoinASecond) {
    GameHarness game({.scene = "Peli"});
    game.AwaitStreet();
    DataControl::Inventory().AddReward(halfAnHour);
    EXPECT_EQ(DataControl::Inventory().Coins(), 1800);
}
