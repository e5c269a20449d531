#include "progression/chests/ChestPreviewUI.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Template.h"
#include "progression/chests/ChestUIObj.h"
#include "progression/chests/ChestsData.h"
#include "tests/GameHarness.h"
#include "ui/UIControl.h"

namespace {

TEST(ChestPreview, TellsWhatTheChestWillHold) {
    GameHarness game{{.scene = "Peli"}};
    game.Run(3);
    Ref<ChestUIObj> tile = Template<ChestUIObj>("ui/ChestTile").Make(&game.Find("UI"));
    auto look = [&](ChestType type) {
        tile->Init(type);
        tile->OpenPreviewInfo();
        game.Run(0.5);
        std::string lines;
        for (const char* line : {"Cards", "AtLeast", "Uncommon", "Rare", "Epic", "Legendary", "Elixir", "Gold"}) {
            GameObject& object = game.Find(std::string("ChestPreview/Panel/Body/") + line);
            if (object.Active()) lines += std::string(line) + " ";
        }
        const std::string cards = game.Print("ChestPreview/Panel/Body/Cards/Value.Text.text").Text();
        game.Press(Key::Escape);
        game.Run(0.5);
        return lines + cards;
    };
    const ChestsData& chests = DataControl::ChestsData();
    EXPECT_EQ(look(ChestType::legendary), "Cards AtLeast Uncommon Rare Epic Legendary Elixir 200");
    EXPECT_EQ(look(ChestType::wooden), "Cards AtLeast Uncommon Elixir 8");
    EXPECT_EQ(look(ChestType::planet),
              "Cards AtLeast Uncommon Rare Elixir " +
                  std::to_string(chests.planetChestRewards().GetRewardsByPlanet(2).TotalCards()));
}

TEST(ChestPreview, LetsThePlayerTakeWhatIsHis) {
    GameHarness game{{.scene = "Peli"}};
    game.Run(3);
    int taken = 0;
    struct {
        bool infoMode, isFree, isVideoAd;
        std::string button;
    } cases[] = {{false, true, false, "Free"}, {false, true, true, "Watch"}, {true, true, false, ""}};
    for (const auto& c : cases) {
        const ChestData& chest = DataControl::ChestsData().GetChestByType(ChestType::dailyReward);
        UIControl::Instance()->OpenCustomWindowBySetup(chest.previewWindow,
                                                       ChestPreviewSetup{.tyyppi = chest.tyyppi,
                                                                         .name = chest.nimi,
                                                                         .infoMode = c.infoMode,
                                                                         .isFree = c.isFree,
                                                                         .isVideoAd = c.isVideoAd,
                                                                         .OnFreeButtonClickAction = [&] { ++taken; }});
        game.Run(0.5);
        std::string buttons;
        for (const GameHarness::Target& target : game.Look()) {
            const std::size_t place = target.path.find("Buttons/");
            if (place != std::string::npos) buttons += target.path.substr(place + 8);
        }
        EXPECT_EQ(buttons, c.button);
        if (c.button.empty()) continue;
        game.Tap("ChestPreview/Panel/Body/Buttons/" + c.button);
        game.Run(0.5);
        EXPECT_TRUE(UIControl::Instance()->GetInstantiatedCustomWindows().empty());
    }
    EXPECT_EQ(taken, 2);
}

// The phone may end the game between any two taps.
TEST(Chests, AreHandedOutOnceWheneverTheGameEnds) {
    for (int claimed = 0; claimed <= 3; ++claimed) {
        GameHarness game{{.scene = "Peli"}};
        game.Run(3);
        const int before = DataControl::Inventory().Diamonds();
        DataControl::Inventory().PackRewardsInOrder(
            {{RewardType::diamonds, 1}, {RewardType::diamonds, 20}, {RewardType::diamonds, 300}},
            ChestType::eventReward);
        game.Call("Inventory.AddCoins", {1});
        DataControl::PC().SaveEssentials();
        game.Run(1);
        for (int i = 0; i < claimed; ++i) {
            DataControl::Inventory().ClaimNextReward(DataControl::Inventory().Chests().back());
            game.Run(0.1 * i);
        }
        game.Kill();
        game.Run(3);
        Inventory& inventory = DataControl::Inventory();
        while (inventory.Chests().back().claimedRewards < 3) inventory.ClaimNextReward(inventory.Chests().back());
        EXPECT_EQ(inventory.Diamonds() - before, 321) << claimed;
    }
}

}  // namespace
