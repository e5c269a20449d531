#include <gmock/gmock.h>

#include "core/PeliControl.h"
#include "core/start/AlkuPanelUI.h"
#include "engine/data/Prototype.h"
#include "engine/objects/World.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"
#include "ui/ButtonKokoAnimaatio.h"
#include "ui/CategoryToggleUI.h"
#include "ui/TahtiUI.h"
#include "world/camera/ButtonTrackCameraMovement.h"
#include "world/camera/SwipePanelUI.h"

using testing::ElementsAre;

namespace {

class WidgetsTest : public testing::Test {
protected:
    template <class T>
    T& Make(const std::string& file) {
        std::string name = "test/Widget " + std::to_string(++made);
        Prototype::KeepFile(name, DataNode::Parse(file));
        return *Template<T>(name).Make();
    }

    GameHarness game{{.scene = "Harness"}};
    static inline int made = 0;  // templates outlast a test
};

}  // namespace

TEST_F(WidgetsTest, StarsFillFromTheLeft) {
    TahtiUI& stars = Make<TahtiUI>(R"({"components": {"TahtiUI": {"tahtiObj": "test/Star", "tahtiParentTr": "."}}})");
    auto fills = [&] {
        std::vector<float> shares;
        for (const Ref<Image>& star : stars.Object().GetAllBelow<Image>()) shares.push_back(star->Fill());
        return shares;
    };
    stars.InitTahdilla(4, 2.5f);
    EXPECT_THAT(fills(), ElementsAre(1, 1, 0.5f, 0));
    stars.InitTahdilla(9, 3, true);
    EXPECT_THAT(fills(), ElementsAre(1, 1, 1, 0)) << "the row stays as it is";
    stars.InitTahdilla(2, 7);
    EXPECT_THAT(fills(), ElementsAre(1, 1));
}

TEST_F(WidgetsTest, KnobsTellTheSpotAndWhichAreOpen) {
    SwipePanelUI& panel = Make<SwipePanelUI>(R"({"components": {"SwipePanelUI": {"knobs": ["A", "B"]}}, "children": [
        {"name": "A", "components": {"Image": {}}}, {"name": "B", "components": {"Image": {}}}]})");
    const auto& knobs = panel.Object().Children();
    panel.Paivita(1);
    EXPECT_EQ(knobs[0]->Get<Image>()->Opacity(), 0.65f);
    EXPECT_EQ(knobs[1]->Get<Image>()->Opacity(), 1);
    panel.RefreshOpenKnobs({{SwipePoint::Mineshaft, 0, false}, {SwipePoint::Mining, 1, true}});
    EXPECT_TRUE(!knobs[0]->Active() && knobs[1]->Active()) << "at first there is only the mine";
    ExpectError("Please add new knobs to SwipePanelUI!");
    panel.RefreshOpenKnobs({{}, {}, {}});
}

// A finger that swipes along the street must not open what it happens to end on.
TEST_F(WidgetsTest, SwipesAreNoTaps) {
    ButtonTrackCameraMovement& thing = Make<ButtonTrackCameraMovement>(R"({"components": {
        "ButtonTrackCameraMovement": {}}})");
    int taps = 0;
    thing.onClickEvent.Add(&thing, [&taps] { ++taps; });
    GameObject& camera = game.Find("Camera");
    for (float way : {0.19f, 0.21f}) {
        thing.OnPress({});
        camera.SetPosition(camera.Position().XY() + Vector2{way, 0});
        thing.OnClick({});
        EXPECT_EQ(taps, 1);
    }
}

TEST_F(WidgetsTest, TabsCanBeChosenByTheirNumber) {
    CategoryToggleUI& tabs = Make<CategoryToggleUI>(R"({"use": "ui/Tabs", "children": [
        {"name": "A", "use": "ui/Tab", "components": {"Toggle": {"on": true}}}, {"name": "B", "use": "ui/Tab"}]})");
    auto chosen = [&](int i) {
        tabs.SelectCategory(i);
        std::string shown;
        for (const GameObject* tab : tabs.Object().Children()) shown += tab->Find("On")->Active() ? tab->Name() : "";
        return shown;
    };
    EXPECT_EQ(chosen(1), "B");
    EXPECT_EQ(chosen(0), "A");
    EXPECT_EQ(chosen(2), "");
}

TEST_F(WidgetsTest, GetSmallerWhilePressedIfTheyWork) {
    auto& press = Make<ButtonKokoAnimaatio>(
        R"({"scale": 2, "components": {"Image": {}, "Button": {}, "ButtonKokoAnimaatio": {"suhteellinenPienennys": 0.25}}})");
    press.OnPress({});
    EXPECT_EQ(press.Object().Scale(), (Vector2{1.5f, 1.5f}));
    press.OnRelease({});
    EXPECT_EQ(press.Object().Scale(), (Vector2{2, 2}));
    press.Get<Button>()->SetInteractable(false);
    press.OnPress({});
    EXPECT_EQ(press.Object().Scale(), (Vector2{2, 2}));
}

TEST_F(WidgetsTest, LabelsMaySaySomethingElseInEvents) {
    for (bool isEvent : {false, true}) {
        PeliControl::IsEvent = isEvent;
        Text& label = Make<Text>(R"({"components": {"Text": {}, "LocalizedLabel": {"localizedText": "yes"},
            "EventLocalizedLabel": {"localizedText": "no"}}})");
        game.Run(0.1);
        EXPECT_EQ(label.GetText(), isEvent ? "No" : "Yes");
    }
    PeliControl::IsEvent = false;
}

// What covers the game while it starts catches all taps, so it must go, however the player has come.
TEST_F(WidgetsTest, TheStartOpensOnTheGame) {
    for (bool onNewPlanet : {false, true}) {
        AlkuPanelUI& panel = *Template<AlkuPanelUI>("windows/StartPanel").Make();
        auto covers = [&] {
            return std::pair(panel.Object().Find("Opening")->Active(), panel.Object().Find("Fade")->Active());
        };
        game.Run(3);
        EXPECT_EQ(covers(), std::pair(true, true));
        panel.OnLatausValmis(onNewPlanet);
        EXPECT_EQ(covers(), std::pair(!onNewPlanet, onNewPlanet));
        game.Run(1);
        EXPECT_EQ(covers(), std::pair(false, false));
        World::DestroyNow(&panel.Object());
    }
}
