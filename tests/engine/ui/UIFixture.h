#pragma once

#include <gtest/gtest.h>

#include <string>

#include "engine/data/Prototype.h"
#include "engine/input/InputFeed.h"
#include "engine/objects/PerRun.h"
#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UI.h"

// A canvas of 720 × 1280 units, a pixel each, with its origin in the middle, and a player's fingers.
class UIFixture : public testing::Test {
protected:
    UIFixture() {
        ++appRun;
        // A game that was played before has left its mouse somewhere.
        InputFeed::Hover({});
        SetScreen(720, 1280);
        canvas = &GameObject::Make("UI");
        canvas->Add<Canvas>();
        Frame();
    }
    ~UIFixture() override {
        World::Clear();
        InputFeed::Clear();
        SetScreen(720, 1280);
    }

    static void SetScreen(float width, float height) {
        Camera::SetGameArea({{0, 0}, {width, height}});
        Canvas::SetSafeArea({{0, 0}, {width, height}});
    }

    // Builds what data files would hold, on the canvas or elsewhere.
    GameObject& Build(const std::string& json, Ref<GameObject> parent) {
        static int built = 0;
        std::string name = "test " + std::to_string(built++);
        Prototype::KeepFile(name, DataNode::Parse(json));
        GameObject& object = Prototype::Get(name).Make(parent);
        UI::Arrange();
        return object;
    }
    GameObject& Build(const std::string& json) { return Build(json, canvas); }

    static void Frame(int count = 1) {
        for (; count > 0; --count) {
            InputFeed::NextFrame();
            UI::TakeInput();
            World::Update(1 / 60.0);
            UI::Arrange();
        }
    }

    // Points are the canvas's.
    static void Press(Vector2 point, int finger = 1) {
        InputFeed::Press(finger, Canvas::CanvasToScreen(point));
        Frame();
    }
    static void Move(Vector2 point, int finger = 1) {
        InputFeed::Move(finger, Canvas::CanvasToScreen(point));
        Frame();
    }
    static void Release(Vector2 point, int finger = 1) {
        InputFeed::Release(finger, Canvas::CanvasToScreen(point));
        Frame();
    }
    static void Tap(Vector2 point) {
        Press(point);
        Release(point);
    }

    Ref<GameObject> canvas;
};
