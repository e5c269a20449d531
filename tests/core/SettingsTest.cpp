#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/settings/Haptics.h"
#include "engine/ui/Toggle.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "mine/Kaivos.h"
#include "platform/Rumble.h"
#include "progression/UnlockPoints.h"
#include "shop/analytics/Consent.h"
#include "sound/MusicManager.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"

namespace {

// The settings as a player uses them.
class SettingsTest : public testing::Test {
protected:
    void Open() {
        game.Run(0.7);
        game.Tap("UI/Hud/Panel/Settings");
        game.Run(0.3);
    }
    void Tap(const std::string& path) {
        game.Tap(path);
        game.Run(0.3);
    }
    std::string TextOf(const std::string& path) { return game.Print(path + ".Text.text").Text(); }
    bool IsShown(const std::string& path) { return game.Find(path).Shown(); }
    static SharedSaveData& Save() { return *DataControl::SharedSave(); }

    GameHarness game{
        {.scene = "Peli", .settings = {{"redditURL", "https://example.org/r"}, {"facebookURL", "example.org"}}}};
};

}  // namespace

TEST_F(SettingsTest, RemembersWhatThePlayerChose) {
    Save().useMetricSystem = true;
    Open();
    Tap("Music/Toggle");
    EXPECT_TRUE(MusicManager::Instance()->IsMuted(SoundTypes::music));
    EXPECT_FALSE(MusicManager::Instance()->IsMuted(SoundTypes::sfx));
    Tap("Body/Preferences");
    EXPECT_EQ(TextOf("Notation/Value"), "1.00ab");
    Tap("Units");
    Tap("Notation");
    EXPECT_EQ(TextOf("Units/Value"), "°F");
    EXPECT_EQ(TextOf("Notation/Value"), "1E+18");
    game.Call("UIControl.SuljeIkkunat");
    game.Restart();
    Open();
    EXPECT_FALSE(game.Find("Music/Toggle").Get<Toggle>()->IsOn());
    EXPECT_TRUE(game.Find("Sounds/Toggle").Get<Toggle>()->IsOn());
    Tap("Body/Preferences");
    EXPECT_EQ(TextOf("Units/Value"), "°F");
    EXPECT_EQ(TextOf("Notation/Value"), "1E+18");
}

// Only who has something that can tremble is asked whether it should.
TEST_F(SettingsTest, TremblesOnlyWhenThePlayerWantsIt) {
    std::vector<Pulse> played;
    Rumble::Pretend(&played);
    Haptics::HeavyFeedback();
    EXPECT_THAT(played, testing::IsEmpty());
    Open();
    Tap("Body/Preferences");
    Tap("Vibration/Toggle");
    Haptics::HeavyFeedback();
    EXPECT_THAT(played, testing::ElementsAre(Pulse::Medium, Pulse::Heavy));
    played.clear();
    Haptics::AloitaHapticLoop(8, 0.2f);
    game.Run(0.5);
    Tap("Vibration/Toggle");
    game.Run(2);
    EXPECT_EQ(played.size(), 3u) << "the switch ends a loop that is under way";
    Rumble::Pretend(nullptr);
    Tap("Settings/Preferences/Panel/Back");
    Tap("Body/Preferences");
    EXPECT_FALSE(IsShown("Preferences/Panel/Body/Vibration"));
}

// Newcomers are asked before anything else, for as long as it takes; then the settings have a switch for it.
TEST(Consent, IsAskedForOnceAndCanBeTakenBack) {
    GameHarness game({.scene = "Peli", .settings = {{"makers", "http://127.0.0.1:9"}}});
    game.Run(30);
    EXPECT_FALSE(PeliControl::CanPlay());
    EXPECT_FALSE(Consent::IsGiven());
    game.Answer("Yes");
    game.AwaitStreet();
    EXPECT_TRUE(Consent::IsGiven());
    TutorialControl::SaveData()->IsIntroCutsceneCompleted = true;
    game.Restart();
    game.Run(3);
    EXPECT_TRUE(PeliControl::CanPlay()) << "he has answered";
    game.Call("UIControl.AsetaIkkuna", {"settings"});
    game.Run(0.5);
    game.Tap("Body/Preferences");
    game.Run(0.5);
    game.Tap("Preferences/Panel/Body/Consent/Toggle");
    EXPECT_FALSE(Consent::IsGiven());
}

TEST_F(SettingsTest, BackKeyClosesOnePageAtATime) {
    Open();
    Tap("Body/Language");
    EXPECT_TRUE(IsShown("Settings/Languages"));
    game.Press(Key::Escape);
    game.Run(0.3);
    EXPECT_FALSE(IsShown("Settings/Languages"));
    EXPECT_TRUE(IsShown("Windows/Settings"));
    game.Press(Key::Escape);
    game.Run(0.3);
    EXPECT_FALSE(IsShown("Windows/Settings"));
}

TEST_F(SettingsTest, ChangesTheLanguageOnlyWhenThePlayerIsSure) {
    Open();
    Tap("Body/Language");
    EXPECT_EQ(game.Find("Languages/Panel/Body/List").Children().size(), NamesOf(Language{}).All().size() - 1)
        << "all but Debugish";
    Tap("List/Finnish");
    Tap("Buttons/No");
    EXPECT_EQ(Localization::CurrentLanguage(), Language::English);
    Tap("List/Finnish");
    Tap("Buttons/Yes");
    game.Run(0.3);
    game.Restart();
    EXPECT_EQ(Localization::CurrentLanguage(), Language::Finnish);
}

TEST_F(SettingsTest, CallsForTheRewardOfAVisitUntilHeHasSeenIt) {
    const std::string badge = "UI/Hud/Panel/Settings/Badge";
    game.AwaitStreet();
    DataControl::Kaivos().SetMineLevel(DataControl::UnlockPoints().socialRewardNotification.kaivoslevel + 1);
    EXPECT_TRUE(IsShown(badge));
    for (const bool hasSeen : {false, true}) {
        game.Restart();
        game.AwaitStreet();
        EXPECT_NE(IsShown(badge), hasSeen);
        Open();
        EXPECT_FALSE(IsShown(badge));
    }
}

TEST_F(SettingsTest, RewardsTheFirstVisitToAPageOnce) {
    Open();
    EXPECT_FALSE(IsShown("Pages/Facebook")) << "nobody has said where on the net it is";
    Tap("Pages/Reddit");
    Tap("Buttons/No");
    EXPECT_EQ(Save().diamonds, 0);
    EXPECT_EQ(game.openedUrls.size(), 1u) << "he may look without the reward";
    Tap("Pages/Reddit");
    game.Answer("Yes");
    game.Press(Key::Escape);  // whoever closes the window at once loses nothing
    game.Run(1);
    EXPECT_EQ(Save().diamonds, 25);
    Open();
    EXPECT_EQ(TextOf("Pages/Reddit/Label"), "Reddit");
    Tap("Pages/Reddit");
    EXPECT_EQ(Save().diamonds, 25);
    EXPECT_EQ(game.openedUrls, std::vector<std::string>(3, "https://example.org/r"));
}
