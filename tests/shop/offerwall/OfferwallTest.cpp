#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "shop/offerwall/OfferwallRewardHandler.h"
#include "shop/offerwall/TownOfferwall.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"

namespace {

class OfferwallTest : public testing::Test {
protected:
    OfferwallTest() { game.AwaitStreet(); }
    int Diamonds() const { return DataControl::SharedSave()->diamonds - before; }

    GameHarness game{{.scene = "Peli"}};
    const int before = DataControl::SharedSave()->diamonds;
};

TEST_F(OfferwallTest, EachBusinessPaysOnceADay) {
    game.Run(3);  // the curtain opens
    World::Find<TownOfferwall>()->Show();
    game.Run(0.5);
    game.Tap("Cheese/Buy");
    game.Run(10.5);
    game.Tap("Ad/Done");
    game.Run(0.5);
    SaveS::FinishWriting();
    game.Kill();  // before he has collected them
    game.AwaitStreet();
    game.Run(1);
    game.Answer("Continue");  // they waited for him
    game.Run(3);
    EXPECT_EQ(Diamonds(), 2);
    game.Restart();
    game.AwaitStreet();
    game.Run(70);
    EXPECT_EQ(Diamonds(), 2);
    World::Find<TownOfferwall>()->Show();
    game.Run(0.5);
    EXPECT_FALSE(game.Print("Cheese/Buy.PriceButton.interactable").Bool());
    EXPECT_TRUE(game.Print("Dentures/Buy.PriceButton.interactable").Bool());
    game.Pass(24);
    game.Run(1);
    EXPECT_TRUE(game.Print("Cheese/Buy.PriceButton.interactable").Bool());
}

// A phone's wall, which answers when the test says so.
class PhoneOfferwall : public Component, public Offerwall {
public:
    void Request() override {}
    bool IsReady() const override { return true; }
    void Show() override {}
    void AskForBalance() override { ++asked; }
    void Spend(int amount) override { spent += amount; }
    int Award(int) override { return 0; }

    int asked = 0, spent = 0;
    COMPONENT(PhoneOfferwall, Component)
};
DEFINE_COMPONENT(PhoneOfferwall)

TEST_F(OfferwallTest, WhatWasEarnedIsGivenOnceHoweverThePhoneTellsOfIt) {
    GameObject& phone = GameObject::Make("Phone");
    Ref<PhoneOfferwall> wall = phone.Add<PhoneOfferwall>();
    Offerwall::current = Ref<Offerwall>(wall.Get());
    const auto makeHandler = [&] {
        Ref<OfferwallRewardHandler> handler = GameObject::Make("Inventory").Add<OfferwallRewardHandler>();
        handler->StartCheckingForRewards();
        return handler;
    };
    Ref<OfferwallRewardHandler> handler = makeHandler();
    wall->onBalance(0);
    wall->onBalance(5);
    wall->onBalance(5);
    game.Run(1);
    game.Answer("Continue");
    EXPECT_EQ(wall->spent, 5);
    wall->onSpent(true);
    wall->onSpent(true);
    game.Run(3);
    EXPECT_EQ(Diamonds(), 5);

    wall->onBalance(7);
    game.Run(1);
    game.Answer("Continue");
    ExpectError("didn't hand out");
    wall->onSpent(false);
    game.Run(1);
    game.Answer("Continue");
    EXPECT_EQ(Diamonds(), 5);

    // Only told, it stays on the wall; being spent, it is the player's.
    wall->spent = 0;
    wall->onBalance(7);
    World::Destroy(&handler->Object());
    game.Run(1);
    game.Answer("Continue");
    EXPECT_EQ(wall->spent, 0);
    handler = makeHandler();
    wall->onBalance(7);
    game.Run(1);
    game.Answer("Continue");
    World::Destroy(&handler->Object());
    game.Run(1);
    wall->onSpent(true);
    EXPECT_EQ(Diamonds(), 5 + 7);
}

// The wall has them no longer.
TEST_F(OfferwallTest, WhatAPhoneHasHandedOutOutlastsAKill) {
    Ref<PhoneOfferwall> wall = GameObject::Make("Phone").Add<PhoneOfferwall>();
    Offerwall::current = Ref<Offerwall>(wall.Get());
    GameObject::Make("Inventory").Add<OfferwallRewardHandler>()->StartCheckingForRewards();
    wall->onBalance(5);
    game.Run(1);
    game.Answer("Continue");
    wall->onSpent(true);
    game.Kill();
    game.AwaitStreet();
    EXPECT_EQ(Diamonds(), 5);
}

}  // namespace
