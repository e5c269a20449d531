#pragma once

#include "engine/objects/Component.h"
#include "engine/render/SortingLayer.h"

class Painter;

// Shows a part of the world around its object. Of several cameras, those of higher order draw over the others. Points
// of the screen are pixels with y up; points of the viewport are shares of what the camera fills.
class Camera : public Component {
public:
    float halfHeight = 9.335f;  // world units from its middle to its upper edge
    int order = 0;
    Box viewport{{0, 0}, {1, 1}};      // the share of the game's area that it fills
    std::vector<SortingLayer> layers;  // that it shows; all if there are none
    Color background{0, 0, 0, 0};      // what it fills its viewport with first; transparent leaves what is there

    // The part of the world that it shows.
    Box Seen() const;
    // Where on the screen it shows that.
    Box ScreenArea() const;
    bool Shows(SortingLayer layer) const;
    float PixelsPerUnit() const { return ScreenArea().Size().y / (halfHeight * 2); }

    Vector2 WorldToViewport(Vector2 point) const { return (point - Seen().min) / Seen().Size(); }
    Vector2 ViewportToWorld(Vector2 point) const { return Seen().At(point); }
    Vector2 WorldToScreen(Vector2 point) const { return ScreenArea().At(WorldToViewport(point)); }
    Vector2 ScreenToWorld(Vector2 point) const { return ViewportToWorld(ScreenToViewport(point)); }
    Vector2 ScreenToViewport(Vector2 point) const { return (point - ScreenArea().min) / ScreenArea().Size(); }
    Vector2 ViewportToScreen(Vector2 point) const { return ScreenArea().At(point); }

    // Those that are shown, in the order they draw.
    static std::vector<Ref<Camera>> InOrder();
    // The first of them, or none.
    static Ref<Camera> Main();
    // Says where on the screen the game lies; before the first update, and when it has changed.
    static void SetGameArea(const Box& pixels) { gameArea = pixels; }
    static const Box& GameArea() { return gameArea; }
    static void DrawAll(Painter& painter);

private:
    static inline Box gameArea{{0, 0}, {720, 1280}};

    FIELDS(halfHeight, order, viewport, layers, background)
    COMPONENT(Camera, Component)
};
