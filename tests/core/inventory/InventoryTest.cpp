#include "core/inventory/Inventory.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/InventorySaveData.h"
#include "economy/UpgradeControl.h"
#include "engine/objects/World.h"
#include "foundation/time/Timer.h"
#include "mine/Kaivos.h"
#include "mine/data/FreezingData.h"
#include "mine/data/MineData.h"
#include "mine/data/MineShopData.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"
#include "tests/foundation/NewPlayer.h"

namespace {

constexpr double endless = std::numeric_limits<double>::infinity();
constexpr int most = std::numeric_limits<int>::max();

// What a player owns, without a game around it.
class InventoryTest : public NewPlayer {
protected:
    InventoryTest() { Load(); }
    ~InventoryTest() override { World::Clear(); }

    void Load() {
        World::Clear();
        Ref<GameObject> game = &GameObject::Make("Game");
        game->Add<PeliControl>();
        game->Add<Kaivos>();
        inventory = game->Add<Inventory>();
        inventory->Init();
    }
    void SaveAndLoad() {
        inventory->TallennaTiedot();
        SaveS::SerializeFiles(true);
        StartAgain();
        Load();
    }
    void Give(RewardType tyyppi, const BigDouble& maara, int alatyyppi = 0) {
        inventory->AddReward({tyyppi, maara, alatyyppi});
    }

    Ref<Inventory> inventory;
};

TEST_F(InventoryTest, EveryRewardArrivesAndIsSaved) {
    struct {
        RewardType tyyppi;
        int alatyyppi;
        double given, received;
    } cases[] = {
        {RewardType::diamonds, 0, 2.5, 2},    {RewardType::diamonds, 0, 3.5, 4},
        {RewardType::diamonds, 0, -3, 0},     {RewardType::coins, 0, 1234.5, 1234.5},
        {RewardType::chest, 1, 2.7, 2},       {RewardType::chest, 0, 0, 1},
        {RewardType::chest, 2, 1000, 128},    {RewardType::explosives, 1, 3, 3},
        {RewardType::timeWarp, 1, 3, 3},      {RewardType::liekkipoints, 0, 50.5, 50.5},
        {RewardType::employee, 0, 7, 7},      {RewardType::kortti, 12, 1.5, 2},
        {RewardType::bux, 4, 9, 9},           {RewardType::powerPoint, 0, 4.5, 4},
        {RewardType::galaxyBrain, 0, 30, 30}, {RewardType::elixir, 0, 7.9, 7},
        {RewardType::gold, 0, 5, 5},          {RewardType::eventKey, 0, 2, 2},
    };
    auto held = [&](const auto& c) { return inventory->HaeInventoryMaara(c.tyyppi, c.alatyyppi).ToDouble(); };
    for (const auto& c : cases) {
        const double before = held(c);
        Give(c.tyyppi, c.given, c.alatyyppi);
        EXPECT_DOUBLE_EQ(held(c) - before, c.received) << EnumName(c.tyyppi) << " " << c.given;
    }
    std::vector<double> before;
    for (const auto& c : cases) before.push_back(held(c));
    SaveAndLoad();
    for (std::size_t i = 0; i < std::size(cases); ++i) {
        EXPECT_DOUBLE_EQ(held(cases[i]), before[i]) << EnumName(cases[i].tyyppi);
    }
    EXPECT_DOUBLE_EQ(inventory->coinsEarned.ToDouble(), 1234.5);
}

TEST_F(InventoryTest, TellsWhatIsNoReward) {
    ExpectError("not been declared in Inventory.AddReward. Type: toimistoXP");
    Give(RewardType::toimistoXP, 5);
    ExpectError("ei olla määritelty bux, alatyyppi: 10");
    EXPECT_EQ(inventory->HaeInventoryMaara(RewardType::bux, 10), 0);
    ExpectError("Yritettiin consumata tyyppia");
    inventory->Consume(RewardType::elixir, 1);
    ExpectError("Yritettiin lisata NAN-coins!");
    inventory->AddCoins(std::nan(""));
    EXPECT_EQ(inventory->Coins(), 0);
    Give(RewardType::kortti, 1, -1);
    EXPECT_FALSE(Inventory::SaveData().cards.contains(-1)) << "a draw that found no card gives none";
}

TEST_F(InventoryTest, EndlessAmountsStayThemselves) {
    for (RewardType tyyppi : {RewardType::diamonds, RewardType::explosives, RewardType::bux, RewardType::elixir,
                              RewardType::powerPoint, RewardType::kortti}) {
        Give(tyyppi, endless);
        Give(tyyppi, endless);
        EXPECT_EQ(inventory->HaeInventoryMaara(tyyppi), most) << EnumName(tyyppi);
    }
}

TEST_F(InventoryTest, ImpossibleAmountsOfASaveAreNone) {
    for (const SaveValue& damaged : {SaveValue("NaN"), SaveValue("Infinity"), SaveValue("-2.5E+30"), SaveValue(-7)}) {
        for (const char* key : {"Coins", "GalaxyBrains", "Employees", "AutobuyTimeLeft"}) {
            SaveS::SetKey(key, damaged);
            ExpectError("Invalid type for GetBigDouble");
        }
        Load();
        UpgradeControl::Instance()->Init();
        EXPECT_EQ(inventory->Coins(), 0);
        EXPECT_EQ(inventory->GalaxyBrains(), 0);
        EXPECT_EQ(inventory->Employees(), 0);
        EXPECT_EQ(UpgradeControl::Instance()->AutobuyTimeLeft(), 0);
    }
}

TEST_F(InventoryTest, NobodySpendsMoreDiamondsThanHeHas) {
    inventory->AddDiamonds(30);
    inventory->ConsumeDiamonds(-100);
    EXPECT_EQ(inventory->Diamonds(), 30);
    inventory->ConsumeDiamonds(100);
    EXPECT_EQ(inventory->Diamonds(), 0);
    EXPECT_EQ(Inventory::Stats().diamondsSpent, 30);
}

TEST_F(InventoryTest, WhatThePlayerReadsHeCanPay) {
    inventory->AddCoins(1000);
    for (int i = 0; i < 20; ++i) inventory->AddCoins(360);
    EXPECT_TRUE(OnkoVaraa(8200));
    EXPECT_FALSE(OnkoVaraa(8201));
    inventory->ConsumeCoins(8200);
    EXPECT_GE(inventory->Coins(), 0);
    EXPECT_LT(inventory->Coins(), 1);
}

TEST_F(InventoryTest, HoldsFortyPickaxesAndAllThatHeIsPromised) {
    inventory->AddPickaxe(38, PickaxeType::common);
    inventory->AddPickaxe(5, PickaxeType::common);
    EXPECT_EQ(inventory->CommonPickaxes(), 40);
    inventory->AddReward({RewardType::pickaxe, 7});
    EXPECT_EQ(inventory->CommonPickaxes(), 47);
    inventory->AddPickaxe(1, PickaxeType::common);
    EXPECT_EQ(inventory->CommonPickaxes(), 47) << "and never fewer than he had";
    inventory->AddPickaxe(-50, PickaxeType::common);
    EXPECT_EQ(inventory->CommonPickaxes(), 0);
}

TEST_F(InventoryTest, FlamesKeepTheMineFromFreezing) {
    const int withoutFlames = inventory->MaxUnfrozenLevel();
    EXPECT_EQ(inventory->NykyinenLampotilaPr(), 0);

    const int level = withoutFlames + 10;
    inventory->AddFlames(DataControl::MineData().FreezingData()->FlamesNeeded(level) + 1, true);
    EXPECT_GE(inventory->MaxUnfrozenLevel(), level);
    EXPECT_GT(inventory->NykyinenLampotilaPr(), 0);
    const int reached = inventory->MaxUnfrozenLevel();
    SaveAndLoad();
    EXPECT_EQ(inventory->MaxUnfrozenLevel(), reached);

    // Whoever stands on a level has passed those before.
    inventory->ResetFlames();
    SaveS::SetKey("KaivosLevel", reached + 20);
    inventory->RefreshFreezingState();
    EXPECT_EQ(inventory->MaxUnfrozenLevel(), reached + 19);
}

TEST_F(InventoryTest, ChestsAreOwedUntilTheyAreOpened) {
    inventory->PackAndAddRewards({{RewardType::coins, 100},
                                  {RewardType::chest, 2, int(ChestType::iron)},
                                  {RewardType::diamonds, 5},
                                  {RewardType::coins, 20}},
                                 ChestType::offerChest);
    SaveAndLoad();
    ASSERT_EQ(inventory->Chests().size(), 3u);
    EXPECT_EQ(inventory->Chests()[1].type, ChestType::iron);
    const Chest& offer = inventory->Chests()[2];
    EXPECT_EQ(offer.type, ChestType::offerChest);
    ASSERT_EQ(offer.rewards.size(), 2u);
    EXPECT_EQ(offer.rewards[0].maara, 120);
    EXPECT_EQ(offer.rewards[1].tyyppi, RewardType::diamonds);
    EXPECT_EQ(inventory->Coins(), 0);
}

TEST_F(InventoryTest, MinersWearWhatThePlayerChose) {
    inventory->LateInit();
    const AutominerinHahmoSetup& miner = DataControl::MineShopData().autominerhahmot.at(0);
    const AutominerSkin &first = miner.skins.at(0), &second = miner.skins.at(1);
    EXPECT_TRUE(inventory->OmistetaanSkin(first.ID));
    EXPECT_EQ(inventory->HaeValittuSkin(miner.autominer), first);
    inventory->AddAutominerSkin(second.ID);
    inventory->ValitseSkin(miner.autominer, second.ID);
    SaveAndLoad();
    inventory->LateInit();
    EXPECT_TRUE(inventory->OmistetaanSkin(second.ID));
    EXPECT_EQ(inventory->HaeValittuSkin(miner.autominer), second);
}

TEST(TimeWarps, AreKeptUntilTheyPassTheirTime) {
    GameHarness game{{.scene = "Peli"}};
    game.Run(3);
    Inventory& inventory = DataControl::Inventory();
    std::shared_ptr<Timer> delivery = Timer::Start(7200);
    delivery->autoPassTime = true;
    inventory.AddTimeWarp(3, 0);
    EXPECT_EQ(delivery->TimeLeft(), 7200);
    inventory.AddTimeWarp(1, 0, true);
    EXPECT_EQ(delivery->TimeLeft(), 3600);
    EXPECT_EQ(inventory.Timewarps().at(0), 3);
}

}  // namespace
