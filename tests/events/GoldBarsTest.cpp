#include <gtest/gtest.h>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "engine/objects/World.h"
#include "events/EventData.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "events/mine/GoldBarWorldObj.h"
#include "events/mine/GoldStacksBuilder.h"
#include "mine/Kaivos.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"

namespace {

class GoldBarsTest : public testing::Test {
protected:
    GoldBarsTest() {
        game.SetFrameRate(20);
        EnterEvent(game);
    }
    static int Gold() { return DataControl::Inventory().Gold(); }
    static int Bars() { return static_cast<int>(World::FindAll<GoldBarWorldObj>().size()); }
    static void Throw(int gold) { DataControl::Kaivos().SpawnGoldObjs(gold); }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(GoldBarsTest, ComeToHimWhoeverCollectsThem) {
    Throw(7);
    EXPECT_EQ(Bars(), 5);
    game.Run(1.5);
    EXPECT_EQ(Gold(), 0);
    const Vector2 place = World::Find<GoldBarWorldObj>()->Position();
    game.TapWorld(place.x, place.y);
    EXPECT_GE(Gold(), 1);
    game.Run(6);
    EXPECT_EQ(Gold(), 7) << "the others come by themselves";
    EXPECT_EQ(Bars(), 0);
}

// Whatever happens to the bars, he gets what they hold, and gets it once.
TEST_F(GoldBarsTest, NoneIsLostOrFoundTwice) {
    Throw(23);
    game.Run(2);
    game.Pass(0.01);
    EXPECT_EQ(Bars(), 5) << "they still lie there";
    game.Run(8);
    EXPECT_EQ(Gold(), 23);

    Throw(12);
    game.Restart();
    EnterEvent(game);
    game.Run(2);
    EXPECT_EQ(Bars(), 5) << "they fall again";
    game.Run(8);
    EXPECT_EQ(Gold(), 35);

    Throw(5);
    game.Run(2);
    EXPECT_EQ(GoldBarWorldObj::TakeUnclaimed(), 5);
    game.Run(8);
    EXPECT_EQ(Gold(), 35) << "the bars are only a sight now";
}

TEST_F(GoldBarsTest, StacksGrowWithTheGold) {
    Ref<GoldStacksBuilder> stacks = World::Find<GoldStacksBuilder>();
    const int most = DataControl::ActiveEventData().leaderboards->ranks.front().GetGoldRequiredAtEnd();
    auto bars = [&](int gold) {
        stacks->BuildStacks(gold);
        int shown = 0;
        for (const Ref<GoldStack>& stack : stacks->Object().GetAllBelow<GoldStack>()) {
            for (GameObject* bar : stack->Object().Children()) shown += bar->Active();
        }
        return shown;
    };
    int all = 0;
    for (const Ref<GoldStack>& stack : stacks->Object().GetAllBelow<GoldStack>()) all += stack->BarCount();
    EXPECT_EQ(bars(0), 0);
    EXPECT_GE(bars(10), 3) << "the first ones come soon";
    EXPECT_LT(bars(most / 2), all);
    EXPECT_EQ(bars(most), all);
    EXPECT_EQ(bars(3 * most), all);
}

}  // namespace
