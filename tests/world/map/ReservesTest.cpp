#include <gtest/gtest.h>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "economy/shop/MineShop.h"
#include "engine/objects/World.h"
#include "tests/GameHarness.h"
#include "world/camera/CameraControl.h"
#include "world/industries/MapUpgrade.h"
#include "world/map/MapSpecialObjController.h"
#include "world/map/ReserveWorldObj.h"
#include "world/map/ToimistoKarttaObj.h"

namespace {

// The player is on the map of the first planet, where five industries have a reserve each.
class Reserves : public testing::Test {
protected:
    Reserves() {
        game.Run(3);
        game.Call("Kaivos.SetMineLevel", {8});
        game.Run(1);
        GoToMap();
    }
    void GoToMap() {
        game.Tap("UI/Hud/Panel/Place");
        game.Run(0.1);
    }
    static ReserveWorldObj& Reserve(int industry) {
        for (const Ref<ReserveWorldObj>& reserve : MapSpecialObjController::Instance()->Reserves()) {
            if (reserve->Saved().kategoria == industry) return *reserve;
        }
        throw std::runtime_error("there is no such reserve");
    }
    static void Grow(int industry, int level) {
        MapUpgrade& upgrade = *UpgradeControl::Instance()->mapUpgrades.at(industry);
        upgrade.AddLevels(level - upgrade.Level(), false);
    }
    void Tap(int industry) {
        Reserve(industry).MoveAndZoomCamera();
        game.Run(1);
        const Vector2 place = Reserve(industry).Object().Position().XY();
        game.TapWorld(place.x, place.y);
        game.Run(0.6);
    }
    bool IsSeen(int industry) {
        const Vector2 way = Reserve(industry).Object().Position().XY() - CameraControl::Instance()->Position();
        return way.Length() < 0.01f;
    }
    std::string WaitingOnMap() { return game.Print("UI/Hud/Panel/Reserves/Count.Text.text").Text(); }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(Reserves, OpenWithTheirIndustryWorkForAnHourAndPay) {
    Grow(0, 24);
    Tap(0);
    EXPECT_EQ(Reserve(0).State(), ReserveState::locked);
    EXPECT_FALSE(game.Find("UI/Hud/Panel/Reserves").Shown());
    Grow(0, 25);
    EXPECT_EQ(Reserve(0).State(), ReserveState::unlocked);
    EXPECT_EQ(WaitingOnMap(), "1");
    Tap(0);
    EXPECT_EQ(Reserve(0).State(), ReserveState::active);
    EXPECT_FALSE(game.Find("UI/Hud/Panel/Reserves").Shown());

    // It works on while he is in the street, or away.
    game.Tap("UI/Hud/Panel/Place");
    game.Pass(0.5);
    game.Restart();
    game.Run(3);
    EXPECT_EQ(Reserve(0).State(), ReserveState::active);
    EXPECT_NEAR(Reserve(0).Saved().aikaaJaljella, 1800, 30);
    game.Pass(0.5);
    game.Run(1);
    EXPECT_EQ(Reserve(0).State(), ReserveState::claimReward);
    EXPECT_EQ(game.Print("UI/Hud/Panel/Place/Badge/Label.Text.text").Text(), "1");

    GoToMap();
    const BigDouble before = DataControl::Inventory().Coins();
    Tap(0);
    EXPECT_EQ(DataControl::Inventory().Coins() - before, 10) << "a mine without miners earns nothing";
    EXPECT_EQ(Inventory::Stats().vipCompleted, 1);
    EXPECT_EQ(Reserve(0).State(), ReserveState::active);
}

TEST_F(Reserves, PayWhatTheMineAndTheIndustriesEarnAtTheEnd) {
    DataControl::Inventory().AddCoins(1e6);
    MineShop::BuyWholeTier(1);
    Grow(0, 25);
    Grow(2, 25);  // the one that pays flames
    DataControl::Inventory().AddFlames(5000, false);
    Tap(0);
    Tap(2);
    const BigDouble ofMine = UpgradeControl::Instance()->CPS();
    game.Pass(2);
    game.Run(0.1);
    EXPECT_NEAR((Reserve(0).Saved().reward / ofMine).ToDouble(), 144, 10);
    const BigDouble ofIndustries = DataControl::Inventory().LiekkiKarttaUpgradet();
    EXPECT_EQ(Reserve(2).Saved().rewardType, RewardType::liekkipoints);
    EXPECT_NEAR((Reserve(2).Saved().reward / ofIndustries).ToDouble(), 0.02, 1e-4);
    game.Run(1);
    game.Press(Key::Escape);  // away from what the mine has earned
    Tap(2);
    EXPECT_EQ(DataControl::Inventory().LiekkiKarttaUpgradet(), ofIndustries) << "these flames are extra";
}

TEST_F(Reserves, WorkFasterDuringASaleWithTheRightSkill) {
    Grow(0, 25);
    Tap(0);
    UpgradeControl::Instance()->ssReserveBoost = 3;
    PowerupControl::Instance()->StartPowerup(*PowerupControl::HaeTyypinPowerudata(PowerupTyyppi::discountboost), 30);
    const double before = Reserve(0).Saved().aikaaJaljella;
    game.Run(20);
    EXPECT_NEAR(before - Reserve(0).Saved().aikaaJaljella, 60, 2);
}

// As in a map that was made anew after its file was damaged.
TEST_F(Reserves, OpenWithTheNextPurchaseOrWhenNoneCanCome) {
    auto growUnseen = [](int industry, int levels) {
        for (int i = 0; i < levels; ++i) UpgradeControl::Instance()->mapUpgrades.at(industry)->AddLevel();
    };
    growUnseen(0, 30);
    growUnseen(1, 200);
    game.Restart();
    game.Run(3);
    EXPECT_EQ(Reserve(0).State(), ReserveState::locked);
    EXPECT_EQ(Reserve(1).State(), ReserveState::unlocked);
    Grow(0, 31);
    EXPECT_EQ(Reserve(0).State(), ReserveState::unlocked);
}

TEST_F(Reserves, BadgeLeadsFromOneToTheNext) {
    Grow(0, 25);
    Grow(1, 25);
    for (int industry : {0, 1, 0}) {
        game.Tap("UI/Hud/Panel/Reserves");
        game.Run(1);
        EXPECT_TRUE(IsSeen(industry)) << industry;
    }
}

TEST_F(Reserves, OfficeLeadsHome) {
    CameraControl& camera = *CameraControl::Instance();
    const Vector2 office = World::Find<ToimistoKarttaObj>()->Object().Position().XY();
    EXPECT_LT((camera.Position() - office).Length(), 1) << "the first that is seen of a planet";
    camera.SetPosition(office.x + 3, office.y);
    game.Run(0.1);
    game.TapWorld(office.x, office.y + 0.5f);
    game.Run(1);
    EXPECT_EQ(camera.Position(), office);
    EXPECT_EQ(DataControl::PC().paikkatila, Paikkatilat::Kartta);
    game.TapWorld(office.x, office.y + 0.5f);
    game.Run(0.1);
    EXPECT_EQ(DataControl::PC().paikkatila, Paikkatilat::Tehdas);
}

}  // namespace
