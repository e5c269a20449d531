#include "ui/SafeArea.h"

#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "tests/animation/AnimaatioFixture.h"
#include "ui/SafeAreaWorldElementSiirtaja.h"

namespace {

class SafeAreaTest : public AnimaatioFixture {
protected:
    SafeAreaTest() { Camera::SetGameArea({{100, 0}, {820, 1560}}); }
    ~SafeAreaTest() override {
        Camera::SetGameArea({{0, 0}, {720, 1280}});
        Canvas::SetSafeArea({{0, 0}, {720, 1280}});
    }
};

TEST_F(SafeAreaTest, PanelsKeepClearOfWhatCoversTheScreen) {
    Canvas::SetSafeArea({{100, 0}, {820, 1560}});
    GameObject& panel = GameObject::Make("Panel");
    panel.SetRect({});
    panel.Add<SafeArea>();
    Frames(1, 0.1f);
    EXPECT_EQ(panel.Rect()->anchorMin, (Vector2{0, 0}));
    EXPECT_EQ(panel.Rect()->anchorMax, (Vector2{1, 1}));
    Canvas::SetSafeArea({{100, 156}, {820, 1404}});
    Frames(1, 0.1f);
    EXPECT_EQ(panel.Rect()->anchorMin, (Vector2{0, 0.1f}));
    EXPECT_EQ(panel.Rect()->anchorMax, (Vector2{1, 0.9f}));
}

TEST_F(SafeAreaTest, WhatBelongsToTheWorldRisesAboveTheLowerBar) {
    for (float bar : {0.0f, 102.0f}) {
        Canvas::SetSafeArea({{100, bar}, {820, 1560}});
        GameObject& label = GameObject::Make("Label");
        label.SetRect({});
        label.Add<SafeAreaWorldElementSiirtaja>();
        EXPECT_FLOAT_EQ(label.Rect()->position.y, bar / 102 * 37);
    }
}

}  // namespace
