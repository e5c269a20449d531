#include "UIFixture.h"
#include "engine/objects/World.h"
#include "engine/ui/LayoutElement.h"

namespace {

class LayoutTest : public UIFixture {
protected:
    // Each shown child as "left top width height", seen from the upper left corner of what is around it.
    static std::string Places(const GameObject& parent) {
        std::string places;
        Box around = parent.LocalRect();
        for (const GameObject* child : parent.Children()) {
            if (!child->Shown()) continue;
            Box box = child->LocalRect();
            Vector2 at = child->LocalPosition().XY(), scale = child->Scale();
            places += fmt::format("{}{:g} {:g} {:g} {:g}", places.empty() ? "" : ", ",
                                  at.x + box.min.x * scale.x - around.min.x, around.max.y - at.y - box.max.y * scale.y,
                                  box.Size().x, box.Size().y);
        }
        return places;
    }
};

}  // namespace

TEST_F(LayoutTest, PutsChildrenInTheirPlaces) {
    struct Case {
        const char *what, *layout, *children, *places;
    };
    const char* two = R"({"rect": {"size": [40, 20]}}, {"rect": {"size": [60, 30], "pivot": [0, 1]}})";
    const Case cases[] = {
        {"a column", R"("VerticalLayout": {"spacing": 5})", two, "80 0 40 20, 70 25 60 30"},
        {"padding and align", R"("VerticalLayout": {"padding": [10, 20, 30, 40], "align": "bottomRight"})", two,
         "130 30 40 20, 110 50 60 30"},
        {"stretched", R"("VerticalLayout": {"stretch": true, "padding": [10, 0, 0, 0]})", two,
         "10 0 190 20, 10 20 190 30"},
        {"a row", R"("HorizontalLayout": {"spacing": 10})", two, "0 40 40 20, 50 35 60 30"},
        {"preferred, flexible and ignored", R"("HorizontalLayout": {})",
         R"({"rect": {"size": [40, 20]}, "components": {"LayoutElement": {"width": 50, "height": 100}}},
            {"rect": {"size": [40, 100]}, "components": {"LayoutElement": {"flexWidth": 1}}},
            {"rect": {"size": [40, 100]}, "components": {"LayoutElement": {"flexWidth": 2, "minWidth": 30}}},
            {"rect": {"size": [40, 100], "pos": [0, 0]}, "components": {"LayoutElement": {"ignored": true}}})",
         "0 0 50 100, 50 0 40 100, 90 0 110 100, 80 0 40 100"},
        {"shrunk where room is short", R"("HorizontalLayout": {})",
         R"({"rect": {"size": [1, 100]}, "components": {"LayoutElement": {"width": 150, "minWidth": 50}}},
            {"rect": {"size": [100, 100]}})",
         "0 0 100 100, 100 0 100 100"},
        {"scaled", R"("VerticalLayout": {"countScale": true})",
         R"({"rect": {"size": [100, 40]}, "scale": 0.5}, {"rect": {"size": [100, 10]}})", "75 0 100 40, 50 20 100 10"},
        {"hidden ones take no room", R"("VerticalLayout": {})",
         R"({"rect": {"size": [200, 40]}, "active": false}, {"rect": {"size": [200, 10]}})", "0 0 200 10"},
        {"a grid", R"("GridLayout": {"columns": 2, "cell": [0, 30], "spacing": [20, 5]})",
         R"({"rect": {}}, {"rect": {}}, {"rect": {}})", "0 0 90 30, 110 0 90 30, 0 35 90 30"},
        {"a grid with its rest in the middle", R"("GridLayout": {"cell": [100, 30], "restInMiddle": true})",
         R"({"rect": {}}, {"rect": {}}, {"rect": {}})", "0 0 100 30, 100 0 100 30, 50 30 100 30"},
    };
    for (const Case& c : cases) {
        GameObject& parent = Build(fmt::format(R"({{"rect": {{"size": [200, 100]}}, "components": {{{}}},
                                                    "children": [{}]}})",
                                               c.layout, c.children));
        EXPECT_EQ(Places(parent), c.places) << c.what;
    }
}

TEST_F(LayoutTest, ALayoutThatIsOffTakesNoRoom) {
    GameObject& list = Build(R"({"rect": {"size": [200, 0]},
        "components": {"VerticalLayout": {"enabled": false}, "GridLayout": {"columns": 2, "cell": [90, 30]}, "FitContent": {}},
        "children": [{"rect": {"size": [90, 100]}}, {"rect": {"size": [90, 100]}}]})");
    EXPECT_EQ(list.RectSize().y, 30);
}

TEST_F(LayoutTest, FollowsWhatChangesInside) {
    GameObject& list = Build(R"({"rect": {"size": [200, 0]},
        "components": {"VerticalLayout": {"spacing": 10, "stretch": true}, "FitContent": {}},
        "children": [
            {"name": "Tier", "rect": {}, "components": {"VerticalLayout": {"stretch": true}, "FitContent": {}},
             "children": [{"name": "A", "rect": {"size": [0, 50]}, "components": {"LayoutElement": {}}},
                          {"name": "B", "rect": {"size": [0, 50]}}]},
            {"name": "Last", "rect": {"size": [0, 20]}}]})");
    Ref<GameObject> tier = list.Find("Tier");
    EXPECT_EQ(Places(list), "0 0 200 100, 0 110 200 20");
    EXPECT_EQ(Places(*tier), "0 0 200 50, 0 50 200 50");

    list.Find("Tier/A")->Get<LayoutElement>()->SetHeight(80);
    UI::Arrange();
    EXPECT_EQ(Places(list), "0 0 200 130, 0 140 200 20");

    list.Find("Tier/B")->SetActive(false);
    list.Find("Last")->SetSiblingIndex(0);
    UI::Arrange();
    EXPECT_EQ(Places(list), "0 0 200 20, 0 30 200 80");
    EXPECT_EQ(list.RectSize(), Vector2(200, 110));

    World::DestroyNow(tier);
    UI::Arrange();
    EXPECT_EQ(list.RectSize().y, 20);
}

TEST_F(LayoutTest, CanvasFitsTheScreen) {
    struct Case {
        Box screen, safe;
        Vector2 size;
        Box wholeScreen;
    };
    const Case cases[] = {
        {{{0, 0}, {540, 960}}, {{0, 0}, {540, 960}}, {720, 1280}, {{-360, -640}, {360, 640}}},
        {{{0, 0}, {720, 1560}}, {{0, 0}, {720, 1560}}, {720, 1560}, {{-360, -780}, {360, 780}}},
        {{{100, 0}, {1060, 1280}}, {{100, 0}, {1060, 1280}}, {960, 1280}, {{-480, -640}, {480, 640}}},
        {{{0, 0}, {720, 1560}}, {{0, 40}, {720, 1480}}, {720, 1440}, {{-360, -760}, {360, 800}}},
    };
    GameObject& behind = GameObject::Make("Behind");
    Build(R"({"components": {"Canvas": {"wholeScreen": true}}})", &behind);
    for (const Case& c : cases) {
        Camera::SetGameArea(c.screen);
        Canvas::SetSafeArea(c.safe);
        UI::Arrange();
        EXPECT_EQ(canvas->RectSize(), c.size);
        const GameObject& whole = behind.Child(0);
        EXPECT_EQ(whole.ToWorld().Bounds(whole.LocalRect()), c.wholeScreen);
    }
}
