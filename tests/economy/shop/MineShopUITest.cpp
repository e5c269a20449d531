#include "economy/shop/MineShopUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/ui/Control.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/data/MineUpgradeData.h"
#include "tests/GameHarness.h"

namespace {

class MineShopUITest : public testing::Test {
protected:
    MineShopUITest() { game.Run(5); }

    void Open() {
        game.Tap("Hud/Panel/Mine Shop");
        game.Run(0.5);
    }
    bool CanBuy(const std::string& upgrade) { return game.Find(upgrade + "/Buy").Get<Control>()->CanBeUsed(); }
    int LevelOf(int upgrade) { return DataControl::Kaivos().mineUpgrades.at(upgrade)->Level(); }

    GameHarness game{{.scene = "Peli", .width = 720, .height = 1280}};
};

TEST_F(MineShopUITest, TheFirstCoinsBuyTheFirstUpgrade) {
    Open();
    EXPECT_FALSE(CanBuy("Tap_1"));
    // They come in while the player looks.
    DataControl::Inventory().AddCoins(2);
    game.Run(0.1);
    game.Tap("Tap_1/Buy");
    game.Run(0.1);
    EXPECT_EQ(LevelOf(0), 1);
    EXPECT_EQ(DataControl::Inventory().Coins(), 0);
    EXPECT_FALSE(CanBuy("Tap_1"));
    game.Tap("Mine Shop/Panel/Close");
    game.Run(0.5);
    EXPECT_FALSE(MineShopUI::Instance()->Shown());
}

TEST_F(MineShopUITest, TheNextTierIsPromisedUntilItOpens) {
    DataControl::Inventory().AddCoins(1e9);
    Open();
    EXPECT_TRUE(game.Find("Mine Shop/Panel/Body/Upgrades/Rows/Tier 2/Locked").Shown());
    EXPECT_FALSE(game.Find("Tier 2/Tap_2").Shown());
    DataControl::Kaivos().CheatUpgrade(0, 60);
    game.Run(0.1);
    EXPECT_FALSE(game.Find("Mine Shop/Panel/Body/Upgrades/Rows/Tier 2/Locked").Shown());
    EXPECT_TRUE(game.Find("Tier 2/Tap_2").Shown());
    EXPECT_TRUE(game.Find("Mine Shop/Panel/Body/Upgrades/Rows/Tier 3/Locked").Shown());
}

}  // namespace
