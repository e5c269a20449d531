#include "core/WindowType.h"
#include "ui/UIControl.h"

#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"
#include "ui/CustomWindow.h"
#include "ui/ModalWindow.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class UIControlTest : public testing::Test {
protected:
    static UIControl& UI() { return *UIControl::Instance(); }
    static PeliControl& PC() { return DataControl::PC(); }
    static std::string State() { return std::string(EnumName(PC().windowState)); }

    // Does what the player or the game asks for. A template window is called by the order in which they opened.
    void Ask(const std::string& request) {
        if (request == "back") {
            game.Press(Key::Escape);
        } else if (request == "template") {
            templates.push_back(UI().OpenCustomWindow(Template<CustomWindow>("test/Window")));
        } else if (request.starts_with("close template ")) {
            templates.at(request.back() - '1')->RemoveWindow();
        } else if (request == "ore") {
            UI().OnMainausKiviPainettu();
        } else if (request == "visit shop") {
            UI().AvaaTimanttiKauppa();
        } else if (request == "close all") {
            UI().SuljeIkkunat();
        } else {
            UI().AsetaIkkuna(static_cast<WindowType>(NamesOf(WindowType()).Value(request).value()));
        }
        game.Run(0.3);
    }
    // The windows that are seen, from the lowest to the topmost.
    std::vector<std::string> Seen() {
        std::vector<std::string> seen;
        for (const char* name : {"Mine Shop", "Tasks", "Shop", "Cards"}) {
            if (game.Find(std::string("UI/") + name).Shown()) seen.emplace_back(name);
        }
        for (std::size_t i = 0; i < UI().GetInstantiatedCustomWindows().size(); ++i) seen.emplace_back("template");
        return seen;
    }
    bool IsShown(const char* part) { return game.Find(part).Shown(); }

    GameHarness game{{.scene = "WindowStates"}};
    std::vector<Ref<CustomWindow>> templates;
};

struct Story {
    const char* about;
    std::vector<std::string> requests;
    std::string state;
    std::vector<std::string> seen;
};

}  // namespace

TEST_F(UIControlTest, StateAlwaysTellsWhatIsOnTop) {
    const Story stories[] = {
        {"a window opens", {"mineShop"}, "mineShop", {"Mine Shop"}},
        {"the same request closes it", {"mineShop", "mineShop"}, "nothing", {}},
        {"one takes the other's place", {"mineShop", "tasks"}, "tasks", {"Tasks"}},
        {"one lies on the other", {"mineShop", "shop"}, "shop", {"Mine Shop", "Shop"}},
        {"the lower one comes back", {"mineShop", "shop", "back"}, "mineShop", {"Mine Shop"}},
        {"the lower one closes first", {"mineShop", "shop", "mineShop"}, "shop", {"Shop"}},
        {"and then the upper one", {"mineShop", "shop", "mineShop", "shop"}, "nothing", {}},
        {"a template window over another", {"shop", "template"}, "customWindow", {"Shop", "template"}},
        {"gives back what was there", {"shop", "template", "back"}, "shop", {"Shop"}},
        {"two of them", {"shop", "template", "template", "back"}, "customWindow", {"Shop", "template"}},
        {"closed newest first", {"shop", "template", "template", "back", "back"}, "shop", {"Shop"}},
        {"the older one first", {"template", "template", "close template 1"}, "customWindow", {"template"}},
        {"and then the newer",
         {"shop", "template", "template", "close template 1", "close template 2"},
         "shop",
         {"Shop"}},
        {"a window covers no template window", {"template", "tasks"}, "tasks", {"Tasks"}},
        {"everything closes", {"tasks", "template", "close all"}, "nothing", {}},
        {"the way to the shop opens it", {"visit shop"}, "shop", {"Shop"}},
        {"and never closes it", {"shop", "visit shop"}, "shop", {"Shop"}},
        {"nor under a template window", {"shop", "template", "visit shop"}, "shop", {"Shop"}},
        {"nor under another window", {"shop", "cards", "visit shop"}, "shop", {"Shop"}},
        {"the mining view", {"ore"}, "mining", {}},
        {"is only left by other requests", {"ore", "tasks"}, "nothing", {}},
        {"also by those for template windows", {"ore", "back"}, "nothing", {}},
    };
    for (const Story& story : stories) {
        SCOPED_TRACE(story.about);
        for (const std::string& request : story.requests) Ask(request);
        EXPECT_EQ(State(), story.state);
        EXPECT_EQ(Seen(), story.seen);
        bool covered = story.state == "mining" || (!story.seen.empty() && story.seen[0] != "template");
        EXPECT_EQ(IsShown("UI/Hud"), !covered);
        while (PC().windowState != WindowType::nothing) UI().SuljeIkkunat();
        game.Run(0.3);
        templates.clear();
    }
}

TEST_F(UIControlTest, MiningViewClosesFourSecondsAfterTheLastTapOrCoin) {
    UI().OnMainausKiviPainettu();
    game.Run(3);
    UI().OnMainausKiviPainettu();
    game.Run(3);
    UI().ExtendMainausIkkunaTimer();
    game.Run(3.9);
    EXPECT_EQ(State(), "mining");
    UI().OnRajahdeLiukuvaUIAvattu(true);
    game.Run(10);
    EXPECT_EQ(State(), "mining") << "nobody is hurried while choosing explosives";
    UI().OnRajahdeLiukuvaUIAvattu(false);
    game.Run(4.1);
    EXPECT_EQ(State(), "nothing");
}

namespace {

struct Offer {
    int price = 0;
};

class OfferWindow : public CustomWindow {
public:
    void ApplySetup(const Offer& offer) { shown = offer.price; }
    static inline int shown = 0;

private:
    COMPONENT(OfferWindow, CustomWindow)
};
DEFINE_COMPONENT(OfferWindow)

}  // namespace

// What the game itself wants to show must never get lost, wherever the player is.
TEST_F(UIControlTest, WindowsThatOpenByThemselvesWaitUntilThePlayerIsFree) {
    Template<OfferWindow> window("test/Offer");
    UI().OnMainausKiviPainettu();
    UI().OpenCustomWindowBySetup(window, Offer{5});
    game.Run(1);
    EXPECT_EQ(State(), "mining");
    game.Run(4);
    EXPECT_EQ(State(), "customWindow");
    EXPECT_EQ(OfferWindow::shown, 5);
    game.Tap("Offer/Panel/Close");
    EXPECT_EQ(State(), "nothing");

    bool ready = false;
    UI().OpenCustomWindowBySetup(window, Offer{6}, true, [&ready] { return ready; });
    ModalWindow::Show("Wait");
    Ask("back");
    ready = true;
    game.Run(0.1);
    EXPECT_EQ(OfferWindow::shown, 6);
}

// The mine locks the screen while its cart carries explosives, and sets the state itself afterwards.
TEST_F(UIControlTest, NothingOpensWhileTheScreenIsLocked) {
    PC().ChangeWindowState(WindowType::locked);
    UI().OpenCustomWindowBySetup(Template<OfferWindow>("test/Offer"), Offer{7});
    for (const char* request : {"mineShop", "template", "ore", "back"}) {
        Ask(request);
        EXPECT_EQ(State(), "locked") << request;
        EXPECT_THAT(Seen(), IsEmpty()) << request;
    }
    PC().ChangeWindowState(WindowType::nothing);
    game.Run(0.1);
    EXPECT_EQ(OfferWindow::shown, 7);
}

namespace {

// A part of the game that has something to show.
class Herald : public Component {
public:
    Routine<> Announce(std::string news, WindowType alsoIn) {
        co_await UIControl::Instance()->WaitForPlayer(alsoIn);
        said.push_back(news);
        ModalWindow::Show(news);
    }
    std::vector<std::string> said;

private:
    COMPONENT(Herald, Component)
};
DEFINE_COMPONENT(Herald)

}  // namespace

TEST_F(UIControlTest, WhatCallsForThePlayersEyesTakesTurns) {
    Ref<Herald> herald = GameObject::Make("Herald").Add<Herald>();
    auto isSaid = [&](std::vector<std::string> news) {
        game.Run(0.1);
        EXPECT_EQ(herald->said, news);
    };
    Ask("shop");
    herald->StartRoutine(herald->Announce("notice", WindowType::nothing));
    herald->StartRoutine(herald->Announce("offer", WindowType::shop));
    UI().OpenCustomWindowBySetup(Template<OfferWindow>("test/Offer"), Offer{8}, true);
    isSaid({"offer"});
    Ask("back");
    isSaid({"offer"});
    PC().IsCutsceneActive = true;
    Ask("shop");
    isSaid({"offer"});
    PC().IsCutsceneActive = false;
    isSaid({"offer", "notice"});
    EXPECT_EQ(State(), "nothing");
    Ask("back");
    EXPECT_EQ(State(), "customWindow");
}

// A level with a boss may come while miners work and the player shops; the fight begins when he asks for it.
TEST_F(UIControlTest, ABossLevelDisturbsNobodyButEverythingGivesWayToAFight) {
    Ask("mineShop");
    Ask("shop");
    Ask("template");
    UI().SetBossUI(true, false);
    EXPECT_THAT(Seen(), ElementsAre("Mine Shop", "Shop", "template"));
    EXPECT_FALSE(IsShown("UI/Sidebar")) << "the mine shop covers it";

    UI().SetBossUI(true, true);
    game.Run(5);
    EXPECT_EQ(State(), "mining");
    EXPECT_THAT(Seen(), IsEmpty());
    for (const char* request : {"tasks", "template", "close all"}) Ask(request);
    EXPECT_EQ(State(), "mining");
    EXPECT_FALSE(IsShown("UI/Sidebar"));

    UI().SetBossUI(false, false);
    EXPECT_EQ(State(), "nothing");
    EXPECT_TRUE(IsShown("UI/Sidebar"));
}

TEST_F(UIControlTest, WhoLeavesABossIsAskedOnce) {
    UI().SetBossUI(true, true);
    game.Run(1);
    game.Tap("UI/Exit");
    game.Run(0.5);
    game.Press(Key::Enter);
    game.Call("UIControl.OnExitBossClicked");
    game.Run(0.5);
    game.Answer("No");
    game.Run(0.5);
    EXPECT_FALSE(ModalWindow::Instance()->IsOpen());
    game.Call("UIControl.OnExitBossClicked");
    game.Run(0.5);
    EXPECT_TRUE(ModalWindow::Instance()->IsOpen()) << "he may think again";
    UI().SetBossUI(false, false);
    EXPECT_FALSE(ModalWindow::Instance()->IsOpen());
}

TEST_F(UIControlTest, MistakesChangeNothing) {
    ExpectError("Ei loytynyt vastaavaa aliasta ikkunatilalle: stats");
    UI().AsetaIkkuna(WindowType::stats);
    ExpectError("does not have a CustomWindow component");
    EXPECT_FALSE(UI().OpenCustomWindow(Template<CustomWindow>("ui/Button")));
    ExpectError("windows/Missing.json: there is no such file");
    ExpectError("does not have a CustomWindow component");
    EXPECT_FALSE(UI().OpenCustomWindow(Template<CustomWindow>("windows/Missing")));
    ExpectError("windows/Thanks does not have a OfferWindow component");
    UI().OpenCustomWindowBySetup(Template<OfferWindow>("windows/Thanks"), Offer{1});
    EXPECT_EQ(State(), "nothing");
    EXPECT_THAT(game.Find("UI/Template Windows").Children(), IsEmpty());
}

TEST_F(UIControlTest, LocksHideOrDisableTheButtonThatLeadsToAWindow) {
    Ref<Button> button = game.Find("UI/Hud/Mine Shop").Get<Button>();
    auto lock = [&](LockedState state) {
        UI().SetLockedState(WindowType::mineShop, state);
        return std::pair(button->Object().Active(), button->Interactable());
    };
    EXPECT_EQ(lock(LockedState::Locked), std::pair(true, false));
    Ask("mineShop");
    EXPECT_EQ(State(), "nothing");
    EXPECT_EQ(lock(LockedState::Off), std::pair(false, false));
    EXPECT_EQ(lock(LockedState::Locked), std::pair(true, false));
    EXPECT_EQ(lock(LockedState::Open), std::pair(true, true));
    Ask("mineShop");
    EXPECT_EQ(State(), "mineShop");

    UI().SetLockedState("GameEvents", LockedState::Off);
    EXPECT_FALSE(game.Find("UI/Hud/Events").Active());
    ExpectError("KarttaVaihto nimista lukittuatilaa ei loytynyt");
    UI().SetLockedState("KarttaVaihto", LockedState::Off);
}

TEST_F(UIControlTest, TheLockedShopTellsWhereItOpens) {
    UI().SetLockedState(WindowType::shop, LockedState::Locked);
    UI().AsetaIkkuna(WindowType::shop);
    EXPECT_TRUE(ModalWindow::Instance()->IsOpen());
    Ask("back");
    EXPECT_FALSE(ModalWindow::Instance()->IsOpen()) << "the back key goes to the dialog first";
    Ask("back");
    EXPECT_EQ(game.Print("Dialog/Card/Text.Text.text").Text(), "Leave the mine for today?");
    game.Pass(1);
    EXPECT_FALSE(ModalWindow::Instance()->IsOpen()) << "who comes back hasn't come to leave";
}
