#include "progression/brains/BrainsKauppaUI.h"

#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/ui/Control.h"
#include "engine/ui/Text.h"
#include "progression/PrestigeAliakset.h"
#include "tests/GameHarness.h"

namespace {

class BrainsKauppaUITest : public testing::Test {
protected:
    BrainsKauppaUITest() { game.Run(5); }

    void Open() {
        game.Tap("Hud/Panel/Mine Shop");
        game.Run(0.5);
        game.Tap("Mine Shop/Panel/Body/Tabs/Brains");
        game.Run(0.2);
    }
    // Its rows: what is claimed, what can be (+), and what can't yet (-).
    std::string Ideas() {
        std::string all;
        for (GameObject* row : game.Find(ROWS).Children()) {
            GameObject& claim = game.Find(std::string(ROWS) + "/" + row->Name() + "/Claim");
            const char* state = !claim.Shown() ? "" : claim.Get<Control>()->CanBeUsed() ? "+" : "-";
            all += row->Name().substr(std::string("BUpgrade_").size()) + state + " ";
        }
        return all;
    }

    static constexpr const char* ROWS = "Mine Shop/Panel/Body/Brains/Upgrades/Rows";
    GameHarness game{{.scene = "Peli", .width = 720, .height = 1280}};
};

TEST_F(BrainsKauppaUITest, BrainsGiveTheirIdeasAwayAndStay) {
    Inventory& inventory = DataControl::Inventory();
    DataControl::PC().SetGalaxy(1);
    EXPECT_FALSE(DataControl::PrestigeAliakset().IsBrainUpgradeWaiting());
    inventory.AddGalaxyBrains(20);
    EXPECT_TRUE(DataControl::PrestigeAliakset().IsBrainUpgradeWaiting());
    Open();
    EXPECT_EQ(Ideas(), "1+ 2+ 9- 10- 3- ");
    EXPECT_THAT(game.Find(std::string(ROWS) + "/BUpgrade_10/Name").Get<Text>()->GetText(), testing::HasSubstr("Shed"));

    game.Tap("BUpgrade_1/Claim");
    game.Run(0.2);
    EXPECT_EQ(Ideas(), "1 2+ 9- 10- 3- 4- ");
    EXPECT_EQ(UpgradeControl::Instance()->galaxyYleisProfitBoost, 1.5);
    EXPECT_EQ(inventory.GalaxyBrains(), 20);
    inventory.AddGalaxyBrains(40);
    EXPECT_EQ(Ideas(), "1 2+ 9+ 10+ 3- 4- ") << "while the player looks";
    game.Tap("BUpgrade_9/Claim");
    game.Run(0.2);

    game.Tap("Mine Shop/Panel/Close");
    game.Run(0.5);
    game.Tap("Hud/Panel/Mine Shop");
    game.Run(0.5);
    EXPECT_EQ(Ideas(), "1 2+ 9 10+ 3- 4- 11- ");
    game.Restart();
    game.Run(5);
    Open();
    EXPECT_EQ(Ideas(), "1 2+ 9 10+ 3- 4- 11- ");
}

TEST_F(BrainsKauppaUITest, BrainsKnowTheWayToTheGalaxies) {
    DataControl::PC().SetGalaxy(1);
    DataControl::Inventory().AddGalaxyBrains(20);
    Open();
    game.Tap("Mine Shop/Panel/Body/Brains/Owned/Info");
    game.Run(0.5);
    game.Tap("GalaxyBrains/Panel/Body/Galaxies");
    game.Run(1);
    EXPECT_TRUE(game.Find("Space/Galaxies").Shown());
    EXPECT_FALSE(game.Find("Mine Shop").Shown());
}

TEST_F(BrainsKauppaUITest, BrainsSleepInTheFirstGalaxy) {
    DataControl::Inventory().AddGalaxyBrains(20);
    EXPECT_FALSE(DataControl::PrestigeAliakset().IsBrainUpgradeWaiting());
    game.Tap("Hud/Panel/Mine Shop");
    game.Run(0.5);
    game.Tap("Mine Shop/Panel/Body/Tabs/Brains/Lock");
    game.Run(0.5);
    EXPECT_FALSE(game.Find("Mine Shop/Panel/Body/Brains").Shown());
}

// The page shows the next few, so nothing may hide behind what is farther away.
TEST_F(BrainsKauppaUITest, IdeasComeInTheOrderOfTheBrainsTheyTake) {
    EXPECT_TRUE(
        std::ranges::is_sorted(DataControl::PrestigeAliakset().brainUpgrades, {}, &BrainsUpgradeData::brainsNeeded));
}

}  // namespace
