#include "core/WindowType.h"
#include "ui/rewards/CoinSplash.h"

#include <gtest/gtest.h>

#include <set>

#include "animation/LiikeRectAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "tests/GameHarness.h"
#include "ui/CustomWindow.h"
#include "ui/UIControl.h"
#include "ui/rewards/SplashLiiku.h"

namespace {

class CoinSplashTest : public testing::Test {
protected:
    CoinSplashTest() { game.Run(5); }

    static Inventory& Owned() { return DataControl::Inventory(); }
    int FlyingIcons() {
        return static_cast<int>(game.Find("UI/Rewards").GetAllBelow<SplashLiiku>(GameObject::Hidden::Skip).size());
    }
    std::string Counter(const std::string& name) { return game.Print("UI/Hud/" + name + "/Amount.Text.text").Text(); }

    GameHarness game;
};

TEST_F(CoinSplashTest, RewardsFlyToTheirCounterWhichCountsUp) {
    CoinSplash::Aloita({RewardType::coins, 1'000'000}, {0.5f, 0.5f});
    game.Run(0.1);
    EXPECT_EQ(Owned().Coins(), 1'000'000) << "they are the player's before they arrive";
    EXPECT_EQ(FlyingIcons(), 40);
    EXPECT_EQ(Counter("Coins"), "0");
    game.Run(1.5);
    EXPECT_EQ(FlyingIcons(), 0);
    EXPECT_NE(Counter("Coins"), "0");
    EXPECT_NE(Counter("Coins"), "1.00M");
    game.Run(2);
    EXPECT_EQ(Counter("Coins"), "1.00M");

    bool arrived = false;
    CoinSplash::StartSplash(SplashType::NewPlanet, 1, {0.5f, 0.5f}, 1, [&] { arrived = true; });
    game.Run(0.6);
    EXPECT_EQ(FlyingIcons(), 1);
    EXPECT_FALSE(arrived);
    game.Run(0.5);
    EXPECT_TRUE(arrived);
}

TEST_F(CoinSplashTest, WhatWasGivenAMomentAgoIsInTheSave) {
    CoinSplash::Aloita({RewardType::coins, 500}, {0.5f, 0.5f});
    CoinSplash::Aloita({RewardType::diamonds, 3}, {0.5f, 0.5f});
    DataControl::PC().SaveKaikki();
    game.Run(0.1);
    EXPECT_EQ(Owned().Coins(), 500) << "once, although it flies on";
    game.Kill();
    game.Run(5);
    EXPECT_EQ(Owned().Coins(), 500);
    EXPECT_EQ(Owned().Diamonds(), 3);
}

TEST_F(CoinSplashTest, ACounterInAWindowsShadeComesOutWhileItCounts) {
    GameObject& counter = game.Find("UI/Hud/Diamonds");
    const Vector3 place = counter.Position();
    UIControl::Instance()->AsetaIkkuna(WindowType::settings);
    for (int i = 0; i < 2; ++i) {
        CoinSplash::Aloita({RewardType::diamonds, 3}, {0.5f, 0.5f});
        game.Run(1);
        EXPECT_EQ(counter.Parent()->Name(), "Rewards");
        EXPECT_EQ(counter.Position(), place);
    }
    game.Run(3);
    EXPECT_EQ(counter.Parent()->Name(), "Hud");
    EXPECT_EQ(counter.Position(), place);
    EXPECT_EQ(Counter("Diamonds"), "6");
}

TEST_F(CoinSplashTest, CoinsPickedUpTogetherFollowEachOther) {
    const int count = 30;
    for (int i = 0; i < count; ++i) CoinSplash::AloitaAnim2World(0, 1, {-108, -101});
    EXPECT_NEAR(Owned().Coins().ToDouble(), count, 1e-9);
    auto onTheirWay = [&] {
        std::set<float> places;
        for (const Ref<LiikeRectAnimaatio>& coin : game.Find("UI/Picked Up").GetAllBelow<LiikeRectAnimaatio>()) {
            if (coin->Object().Name() == "Flying Coin" && coin->Shown()) places.insert(coin->Object().Position().y);
        }
        return places.size();
    };
    game.Run(0.5);
    EXPECT_GT(onTheirWay(), 15u) << "not in one heap";
    game.Run(0.8);
    EXPECT_EQ(onTheirWay(), 0u) << "and nobody waits for the last";
    EXPECT_EQ(Counter("Coins"), "30");
}

// What has no counter on the screen gets a panel, if that is wanted; and is the player's in any case, but for the
// office's experience, which the office counts itself.
TEST_F(CoinSplashTest, WhatCannotFlyIsGivenAllTheSame) {
    game.Find("UI/Hud/Diamonds").SetActive(false);
    CoinSplash::Aloita({RewardType::diamonds, 3}, {0.5f, 0.5f});
    EXPECT_EQ(Owned().Diamonds(), 3);
    CoinSplash::Aloita({RewardType::diamonds, 4}, {0.5f, 0.5f}, -1, true);
    game.Run(0.5);
    EXPECT_EQ(Owned().Diamonds(), 7);
    EXPECT_EQ(game.Print("UI/Rewards/Panels/Reward Panel/Gain.Text.text").Text(), "+4");
    game.Run(2);
    EXPECT_EQ(game.Print("UI/Rewards/Panels/Reward Panel/Amount.Text.text").Text(), "7");
    game.Run(2);
    EXPECT_TRUE(game.Find("UI/Rewards/Panels").Children().empty());

    CoinSplash::Aloita({RewardType::chest, 1}, {0.5f, 0.5f}, -1, true);
    EXPECT_EQ(Owned().Chests().size(), 1);
}

TEST_F(CoinSplashTest, AScreenMayHaveAPlaceOfItsOwnForPanels) {
    const auto panelsIn = [&](const char* place) {
        CoinSplash::StartGeneric({RewardType::diamonds, 1}, 0, 0);
        return game.Find(place).Children().size();
    };
    const Ref<CustomWindow> wheel =
        UIControl::Instance()->OpenCustomWindow(Template<CustomWindow>("events/wheel/Wheel"));
    EXPECT_EQ(panelsIn("Fortune Wheel/Stage/Reward Panels"), 1u) << "above the canary, not on its face";
    wheel->RemoveWindow();
    game.Run(1);
    EXPECT_EQ(panelsIn("UI/Rewards/Panels"), 1u);
}

TEST(CoinSplash, IconsSuitTheAmount) {
    struct Case {
        RewardType type;
        BigDouble amount;
        int icons;
    };
    for (const Case& reward : std::initializer_list<Case>{{RewardType::coins, 100, 10},
                                                          {RewardType::coins, 1e6, 40},
                                                          {RewardType::coins, BigDouble(1, 4000), 80},
                                                          {RewardType::diamonds, 3, 3},
                                                          {RewardType::elixir, 1e30, 50},
                                                          {RewardType::liekkipoints, 0.5, 1},
                                                          {RewardType::toimistoXP, 7, 2},
                                                          {RewardType::toimistoXP, 1000, 30},
                                                          {RewardType::powerPoint, 99, 10}}) {
        EXPECT_EQ(CoinSplash::GetSpawnObjCount({reward.type, reward.amount}), reward.icons)
            << EnumName(reward.type) << " " << reward.amount;
    }
}

}  // namespace
