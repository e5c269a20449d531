#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "economy/skills/SkillTreeControl.h"
#include "engine/ui/Button.h"
#include "tests/GameHarness.h"
#include "ui/UIControl.h"

namespace {

constexpr const char* PAGE = "UI/Windows/Mine Shop/Panel/Body/Skill Trees";

class SkillTreeUITest : public testing::Test {
protected:
    SkillTreeUITest() {
        game.Run(2);
        SaveS::SetKey("SkillTreeNewNotification0", 1);
        OpenPage();
    }

    void OpenPage() {
        game.Call("UIControl.AsetaIkkuna", {"mineShop"});
        game.Call("MineShopUI.AsetaSivu", {2});
        game.Run(1);
    }
    void Tap(const std::string& path) {
        game.Tap(path);
        game.Run(1);
    }
    void Answer(const std::string& button) { Tap("UI/Modal Window/Dialog/Card/Buttons/" + button); }
    static std::string Page(const std::string& path) { return PAGE + ("/" + path); }
    static Inventory& inventory() { return DataControl::Inventory(); }
    static int Level(SkillType type) { return SkillTreeControl::Instance()->GetLevel(type); }
    static void LearnAll(bool (*isMeant)(const SkillTreeNode&)) {
        for (SkillTreeNode* node : SkillTreeControl::Instance()->AllNodes()) {
            while (isMeant(*node) && !node->IsCompleted()) node->AddLevel();
        }
    }

    GameHarness game{{.scene = "Peli"}};
};

TEST_F(SkillTreeUITest, ANewPlayerLearnsHisFirstSkillAndFindsMorePowerPoints) {
    EXPECT_EQ(inventory().PowerPoints(), 1) << "a present";
    game.Call("UIControl.SuljeIkkunat");
    game.Run(1);
    OpenPage();
    EXPECT_EQ(inventory().PowerPoints(), 1) << "only once";

    const std::string skill = Page("Trees/Rows/Tap Frenzy/TapFrenzyMultiplier"), more = Page("Owned/More"),
                      panel = Page("Power Points");
    auto canStartOver = [&] { return game.Find(Page("Reset")).Get<Button>()->Interactable(); };
    EXPECT_FALSE(canStartOver()) << "he would pay and get nothing back";
    Tap(skill);
    Answer("Yes");
    EXPECT_TRUE(canStartOver());
    EXPECT_EQ(Level(SkillType::TapFrenzyMultiplier), 1);
    EXPECT_EQ(inventory().PowerPoints(), 0);
    EXPECT_TRUE(game.Find(more + "/Finger").Shown());

    Tap(skill);
    Answer("Yes");
    Answer("Yes");
    ASSERT_TRUE(game.Find(panel).Shown()) << "who has too few is led to more";
    EXPECT_EQ(inventory().Coins(), 1000) << "the first one can always be paid";
    Tap(panel + "/Panel/Coins/Buy");
    EXPECT_EQ(inventory().PowerPoints(), 1);
    EXPECT_FALSE(game.Find(panel + "/Panel/Coins/Buy/Finger").Shown());

    UIControl::Instance()->OnBackPainettu();
    EXPECT_FALSE(game.Find(panel).Shown());
    EXPECT_TRUE(game.Find(PAGE).Shown());
    UIControl::Instance()->OnBackPainettu();
    game.Run(1);
    EXPECT_FALSE(game.Find(PAGE).Shown());
}

TEST_F(SkillTreeUITest, WhoHasTooFewForTheRainbowBalloonIsLedToMoreToo) {
    LearnAll([](const SkillTreeNode& node) { return node.data.skillType != SkillType::RainbowBalloon; });
    inventory().ConsumePowerPoints(inventory().PowerPoints());
    game.Call(Page("Trees/Rows/Rainbow Balloon") + ".RainbowBalloonButton.OnPainettu");
    game.Run(1);
    Answer("Yes");
    Answer("Yes");
    EXPECT_TRUE(game.Find(Page("Power Points")).Shown());
    EXPECT_EQ(Level(SkillType::RainbowBalloon), 0);
}

TEST_F(SkillTreeUITest, TheFirstRainbowBalloonIsFree) {
    LearnAll([](const SkillTreeNode&) { return true; });
    inventory().AddPowerPoints(9);
    const int price = SkillTreeControl::Data().rainbowBalloonSpawnHinta;
    for (int left : {10, 10 - price}) {
        game.Call("UIControl.SuljeIkkunat");
        game.Run(1);
        OpenPage();
        game.Call(Page("Trees/Rows/Rainbow Balloon") + ".RainbowBalloonButton.OnSpawnPainettu");
        game.Run(1);
        Answer("Yes");
        EXPECT_EQ(inventory().PowerPoints(), left);
        EXPECT_FALSE(game.Find(PAGE).Shown()) << "the player sees it fly";
    }
}

}  // namespace
