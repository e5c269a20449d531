#include "engine/objects/World.h"
#include "engine/ui/Canvas.h"

#include "UIFixture.h"
#include "engine/files/Files.h"
#include "engine/render/Painter.h"
#include "engine/render/Screen.h"
#include "engine/ui/Image.h"

namespace {

// The canvas at a tenth of its size: a pixel is ten units.
class CanvasTest : public UIFixture {
protected:
    CanvasTest() { SetScreen(72, 128); }

    void Draw() {
        UI::Arrange();
        painter.Begin(72, 128);
        Camera::DrawAll(painter);
        UI::Draw(painter);
        painter.Finish();
        picture = painter.Read();
    }
    std::string At(Vector2 point) const {
        Vector2 pixel = Canvas::CanvasToScreen(point);
        const uint8_t* p = &picture.pixels[((127 - int(pixel.y)) * 72 + int(pixel.x)) * 4];
        return fmt::format("{:02x}{:02x}{:02x}", p[0], p[1], p[2]);
    }

    Screen screen{"Test", 72, 128, Screen::Kind::Memory};
    Painter painter;
    Atlas::Page picture;
};

const std::string black = "000000", white = "ffffff", red = "ff0000", green = "00ff00", blue = "0000ff";

}  // namespace

TEST_F(CanvasTest, MasksCutWhatLiesBelowThem) {
    // A red square of 200 units in each mask of 100, and a green one that doesn't care.
    const char* masks[] = {R"("RectMask": {})", R"("Image": {}, "Mask": {"showsPicture": false})"};
    for (std::string mask : masks) {
        for (const char* angle : {"0", "90", "45"}) {
            GameObject& object = Build(R"({"rect": {}, "components": {)" + mask + R"(}, "children": [
                {"rect": {"size": [200, 200]}, "angle": )" +
                                       angle + R"(, "components": {"Image": {"tint": "#FF0000"}}},
                {"rect": {"pos": [100, 0]}, "components": {"Image": {"tint": "#00FF00", "ignoresMasks": true}}},
                {"rect": {"pos": [-50, 0]}, "components": {"Image": {"tint": "#0000FF"}}}]})");
            Draw();
            EXPECT_EQ(At({0, 0}), red) << mask << angle;
            EXPECT_EQ(At({0, 60}), black) << mask << angle;
            EXPECT_EQ(At({100, 0}), green) << mask << angle;
            EXPECT_EQ(At({-40, 0}), blue) << mask << angle;
            EXPECT_EQ(At({-60, 0}), black) << mask << angle;
            World::DestroyNow(&object);
        }
    }
}

TEST_F(CanvasTest, GroupsFadeAndOrdersDecide) {
    GameObject& group = Build(R"({"rect": {}, "components": {"CanvasGroup": {"opacity": 0.5}}, "children": [
        {"rect": {"size": [300, 100]}, "components": {"Image": {}}},
        {"name": "Sheet", "rect": {"pos": [-100, 0]}, "components": {"Canvas": {"order": 1}, "Image": {"tint": "#FF0000"}}}]})");
    Build(R"({"rect": {"size": [200, 100]}, "components": {"Image": {"tint": "#0000FF"}}})");
    Draw();
    EXPECT_EQ(At({120, 0}), "808080");
    EXPECT_EQ(At({-80, 0}), blue) << "without sorting for itself it lies where its parent does";
    group.Find("Sheet")->Get<Canvas>()->SetOverrideSorting(true);
    Draw();
    EXPECT_EQ(At({-80, 0}), "80007f");
}

TEST_F(CanvasTest, CanvasesLieInTheWorldOrBehindACamera) {
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
    camera->halfHeight = 5;
    camera->Object().SetPosition(Vector2{100, 0});
    Build(R"({"pos": [100, 1], "scale": 0.01, "rect": {},
              "components": {"Canvas": {"place": "world", "order": 2}, "Image": {"tint": "#FF0000"}}})",
          nullptr);
    Build(R"({"rect": {"size": [720, 300]}, "components": {"Image": {}}})");
    Draw();
    EXPECT_EQ(At({0, 128}), white) << "the screen lies in front";
    canvas->Get<Canvas>()->SetCamera(camera);
    Draw();
    EXPECT_EQ(At({0, 128}), red) << "now the order decides";
    EXPECT_EQ(At({200, 128}), white);
    EXPECT_EQ(At({200, 170}), black);
    camera->Object().SetActive(false);
    Draw();
    EXPECT_EQ(At({200, 128}), black);
}

TEST_F(CanvasTest, TheTopmostOfTheWorldsCanvasesIsTouched) {
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
    camera->halfHeight = 5;
    auto label = [&](const char* name, int order, float x) {
        GameObject& made = Build(fmt::format(R"({{"name": "{}", "scale": 0.01, "rect": {{}}, "components": {{
            "Canvas": {{"place": "world", "order": {}}}, "Image": {{}}}}}})",
                                             name, order),
                                 nullptr);
        made.SetPosition(Vector2{x, 0});
        return Ref<GameObject>(&made);
    };
    Ref<GameObject> high = label("High", 2, 0), low = label("Low", 1, 0), far = label("Far", 3, 50);
    Vector2 middle{36, 64};
    EXPECT_EQ(Canvas::Topmost(middle), high.Get());
    high->Get<Image>()->catchesPointers = false;
    EXPECT_EQ(Canvas::Topmost(middle), low.Get());
    far->SetPosition(Vector2{0, 0});
    EXPECT_EQ(Canvas::Topmost(middle), far.Get());
}

TEST_F(CanvasTest, SpritesOfTheWorldLieOnItLikePictures) {
    Atlas::Join(Files::AssetPath("atlas/game"));
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
    Build(R"({"components": {"Image": {}}, "rect": {"size": [400, 400]}})");
    Build(R"({"pos": [100, 100], "scale": 25, "rect": {},
              "components": {"SpriteRenderer": {"sprite": "ui/white", "tint": "#FF0000"}}})");
    Build(R"({"components": {"Image": {"tint": "#0000FF"}}, "rect": {}})");
    for (const Ref<Camera>& through : {Ref<Camera>(), camera}) {
        canvas->Get<Canvas>()->SetCamera(through);
        Draw();
        EXPECT_EQ(At({0, 0}), blue);
        EXPECT_EQ(At({100, 100}), red);
        EXPECT_EQ(At({-100, 100}), white);
    }
}

TEST_F(CanvasTest, WhatIsArrangedIsSeenToItsLastBit) {
    for (const char* scale : {"1", "[-1, 1]"}) {
        GameObject& column = Build(fmt::format(R"({{"rect": {{"pos": [400, 0], "size": [200, 100]}},
            "components": {{"VerticalLayout": {{}}}},
            "children": [ {{"rect": {{"size": [200, 100]}}, "scale": {}, "components": {{"Image": {{}}}}}} ]}})",
                                               scale));
        Draw();
        EXPECT_EQ(At({330, 0}), white) << scale;
        World::DestroyNow(&column);
    }
}

TEST_F(CanvasTest, PicturesFillUp) {
    struct Case {
        const char* from;
        bool left, right, above, below;
    };
    for (const Case& c : {Case{"left", true, false, false, false},
                          {"right", false, true, false, false},
                          {"bottom", false, false, false, true},
                          {"top", false, false, true, false},
                          {"clockwise", false, true, true, false},
                          {"counterclockwise", true, false, true, false}}) {
        GameObject& object = Build(fmt::format(
            R"({{"rect": {{"size": [300, 300]}}, "components": {{"Image": {{"fill": 0.3, "fillFrom": "{}"}}}}}})",
            c.from));
        Draw();
        // Just beside the middle axis, towards where a clock's hand starts or arrives.
        EXPECT_EQ(At({-120, 15}) == white, c.left) << c.from;
        EXPECT_EQ(At({120, 15}) == white, c.right) << c.from;
        EXPECT_EQ(At({c.left ? -15.f : 15.f, 120}) == white, c.above) << c.from;
        EXPECT_EQ(At({15, -120}) == white, c.below) << c.from;
        World::DestroyNow(&object);
    }
}
