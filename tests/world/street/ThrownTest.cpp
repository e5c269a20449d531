#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/skills/SkillTreeControl.h"
#include "engine/audio/Audio.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "progression/chests/ChestsData.h"
#include "tests/GameHarness.h"
#include "world/street/PasserByData.h"
#include "world/street/SpawnattuObjekti.h"
#include "world/street/Spawner.h"
#include "world/visitors/SideTaskData.h"

namespace {

using Type = Spawner::PasserByThrowType;

class ThrownTest : public testing::Test {
protected:
    ThrownTest() {
        game.Run(1);
        DataControl::Kaivos().mineValues->UpdateMinerDamage(0, 1000);
    }

    static Ref<SpawnattuObjekti> Throw(Type type, float x, const passerByStateData* thrower = nullptr) {
        const RewardType reward = type == Type::Coin      ? RewardType::coins
                                  : type == Type::Diamond ? RewardType::diamonds
                                                          : RewardType::rahasakki;
        return Spawner::SpawnHeittoobjekti(type, {x, -103}, {x, -104.5f}, 3, {{reward, 1}}, thrower);
    }
    // What tapping one thing gives, in seconds' worth of income.
    float Worth(Type type, const passerByStateData* thrower = nullptr) {
        Throw(type, -108, thrower);
        game.Run(2);
        const BigDouble before = DataControl::Inventory().Coins(), income = UpgradeControl::Instance()->CPS();
        game.TapWorld(-108, -104.5f);
        game.Run(0.05);
        return static_cast<float>(((DataControl::Inventory().Coins() - before) / income).ToDouble());
    }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(ThrownTest, CoinsAndBagsAreWorthSecondsOfIncomeWhenTheyArePickedUp) {
    const passerByStateData generous{.kolikkoheitonKerroin = 100};
    UpgradeControl::Instance()->ddKolikonMultiplier = 10;
    const passerByStateData hurried{.tila = OhikulkijoidenTila::rushHour, .kolikkoheitonKerroin = 100};
    const struct {
        Type type;
        const passerByStateData* thrower;
        float min, max;
    } cases[] = {{Type::Coin, nullptr, 2, 7},
                 {Type::MoneyBag, nullptr, 30, 90},
                 {Type::Coin, &generous, 200, 700},
                 {Type::Coin, &hurried, 2000, 7000},
                 {Type::MoneyBag, &hurried, 30, 90}};
    for (const auto& [type, thrower, min, max] : cases) {
        const float worth = Worth(type, thrower);
        EXPECT_GE(worth, min * 0.99f);
        EXPECT_LE(worth, max * 1.1f + 1);
    }
    EXPECT_EQ(Inventory::Stats().ohikulkijoidenKeratyt, 5);

    Throw(Type::Diamond, -108);
    game.Run(2);
    game.TapWorld(-108, -104.5f);
    game.Run(1);
    EXPECT_EQ(DataControl::Inventory().Diamonds(), 1);
}

TEST_F(ThrownTest, OneTapTakesTheCoinsThatLieAround) {
    const Ref<SpawnattuObjekti> tapped = Throw(Type::Coin, -108), near = Throw(Type::Coin, -109.2f),
                                inARow = Throw(Type::Coin, -110.4f), bag = Throw(Type::MoneyBag, -107);
    game.Run(2);
    tapped->OnObjektiKeratty();
    tapped->OnObjektiKeratty();
    game.Run(0.1);
    EXPECT_FALSE(tapped || near);
    EXPECT_TRUE(inARow && bag);
    EXPECT_EQ(Inventory::Stats().ohikulkijoidenKeratyt, 2);
    game.Run(12);
    EXPECT_TRUE(inARow && bag);
    game.Run(2);
    EXPECT_FALSE(inARow || bag) << "nobody wanted them";
    EXPECT_EQ(Inventory::Stats().ohikulkijoidenKeratyt, 2);
}

TEST_F(ThrownTest, SkillsMakeCoinsDearerAndLetThemComeByThemselves) {
    UpgradeControl::Instance()->hmPassersByCoins = 1;
    DataControl::Kaivos().OnProfitboostAloitettu();
    const float boost = UpgradeControl::Instance()->holyMineralsMultiplier, worth = Worth(Type::Coin);
    EXPECT_GE(worth, 2 * boost * 0.99f);
    EXPECT_LE(worth, 10 * boost * 1.1f + 1);

    const passerByStateData hurried{.tila = OhikulkijoidenTila::rushHour};
    const auto comes = [&](Type type, const passerByStateData* thrower) {
        const Ref<SpawnattuObjekti> thrown = Throw(type, -108, thrower);
        game.Run(0.9);
        return !thrown;
    };
    EXPECT_FALSE(comes(Type::Coin, &hurried));
    SkillTreeNode& magnet = *SkillTreeControl::Instance()->GetNode(SkillType::DividendDiscoCoinMagnet);
    while (!magnet.IsCompleted()) magnet.AddLevel();
    Audio::TakeStarted();
    EXPECT_TRUE(comes(Type::Coin, &hurried));
    EXPECT_THAT(Audio::TakeStarted(), testing::Contains(testing::StartsWith("coin")));
    EXPECT_FALSE(comes(Type::Diamond, &hurried));
    EXPECT_FALSE(comes(Type::Coin, nullptr));
}

TEST_F(ThrownTest, ABuyerPaysByHisOrder) {
    const OrderDifficulty coins{.cpsMultiplier = {60, 60}},
        elixir{.cpsRewardWeight = 0, .elixirRewardWeight = 1, .elixirMultiplier = {2, 2}};
    const RewardHolder paid = coins.GetRandomReward();
    EXPECT_EQ(paid.tyyppi, RewardType::coins);
    EXPECT_NEAR((paid.maara / UpgradeControl::Instance()->CPS()).ToDouble(), 60, 0.01);
    EXPECT_EQ(elixir.GetRandomReward().tyyppi, RewardType::elixir);
    const ChestPlanetReward& chest = DataControl::ChestsData().woodenChestRewards().GetRewardsByPlanet(1);
    EXPECT_EQ(elixir.GetRandomReward().maara, 2 * chest.elixir.amount.AverageValue());
    DataControl::Kaivos().mineValues->UpdateMinerDamage(0, 0);
    EXPECT_EQ(coins.GetRandomReward().maara, 100) << "a hundred at least";
}

}  // namespace
