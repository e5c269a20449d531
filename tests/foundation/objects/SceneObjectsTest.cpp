#include "foundation/objects/SceneObjects.h"

#include "engine/data/Prototype.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class SceneObjects : public testing::Test {
protected:
    SceneObjects() {
        Camera::SetGameArea({{0, 0}, {720, 1280}});
        Canvas::SetSafeArea({{0, 0}, {720, 1280}});
        canvas->Add<Canvas>();
    }
    ~SceneObjects() override { World::Clear(); }

    static Ref<GameObject> MakeRect(const std::string& name, Ref<GameObject> parent, Vector2 position, Vector2 size) {
        GameObject& object = GameObject::Make(name, parent);
        object.SetRect({.position = position, .size = size});
        return &object;
    }

    Ref<GameObject> canvas = &GameObject::Make("UI");
};

TEST_F(SceneObjects, AreShownAndDestroyedTogether) {
    std::vector<Ref<GameObject>> stars{&GameObject::Make("a"), &GameObject::Make("b"), &GameObject::Make("c")};
    std::vector<Ref<Image>> images;
    for (const auto& star : stars) images.push_back(star->Add<Image>());
    auto shown = [&] { return std::vector<bool>{stars[0]->Active(), stars[1]->Active(), stars[2]->Active()}; };
    SetIndActiveOtherInactive(stars, 1);
    EXPECT_THAT(shown(), ElementsAre(false, true, false));
    SetIndActiveOtherInactive(images, 3);
    EXPECT_THAT(shown(), ElementsAre(false, false, false));
    SetAllGameObjects(images, true);
    EXPECT_THAT(shown(), ElementsAre(true, true, true));

    World::DestroyNow(stars[0]);
    DestroyAndClear(images);
    World::Update(0);
    EXPECT_THAT(images, IsEmpty());
    EXPECT_FALSE(stars[1] || stars[2]);
}

TEST_F(SceneObjects, APictureGivesItsPlaceToATemplate) {
    Prototype::KeepFile("test/Reward", DataNode::Parse(R"({"rect": {"pos": [50, 50], "size": [10, 10]}})"));
    Ref<GameObject> place = MakeRect("Place", canvas, {30, 40}, {120, 80});
    Ref<Image> image = place->Add<Image>();
    GameObject& reward = SwitchToPrefab(*image, Prototype::Get("test/Reward"));
    EXPECT_FALSE(image->Enabled());
    EXPECT_EQ(reward.Position().XY(), place->Position().XY());
    EXPECT_EQ(reward.RectSize(), Vector2(120, 80));
}

TEST_F(SceneObjects, ListsMoveToTheirItems) {
    Ref<GameObject> list = MakeRect("List", canvas, {100, 0}, {300, 600});
    Ref<GameObject> content = MakeRect("Content", list, {0, -20}, {300, 5000});
    Ref<GameObject> row = MakeRect("Row 30", content, {0, -1800}, {300, 60});
    SnapTo(*content, *list, *row, {0, 300});
    EXPECT_EQ(row->Position().XY() - list->Position().XY(), Vector2(0, 300));
}

TEST_F(SceneObjects, PointsOfTheViewAreFoundOnCanvases) {
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
    Ref<GameObject> overlay = MakeRect("Overlay", canvas, {100, 0}, {300, 600});
    EXPECT_EQ(ViewportPointToRectTransformPoint(*camera, {0.5f, 1}, *overlay), Vector2(-100, 640));
}

}  // namespace
