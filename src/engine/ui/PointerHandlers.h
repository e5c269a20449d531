#pragma once

#include "engine/numbers/Geometry.h"

// What a finger, or the mouse, is doing to the one who is told of it. Points are in the coordinates of the canvas the
// thing lies on, or of the world.
struct PointerEvent {
    int finger = 0;
    Vector2 position, start;  // where it is, and where it was pressed
    Vector2 movement;         // since the last frame
    Vector2 pixels;           // its position on the screen
    bool cancelled = false;   // on release: it was taken over by a drag, or the game lost the player's attention
};

// A component that wants to know of fingers on its object implements one or more of these. Whatever lies on top at that
// point and catches presses is asked first, then what is around it: all who listen on the nearest object that has any
// are told. Things of the world need a TapArea to be found.

class PressHandler {
public:
    virtual void OnPress(const PointerEvent& pointer) = 0;
    // Always follows, wherever the finger is by then.
    virtual void OnRelease(const PointerEvent& pointer) = 0;

protected:
    ~PressHandler() = default;
};

class ClickHandler {
public:
    // Pressed and released over it, without having been dragged away.
    virtual void OnClick(const PointerEvent& pointer) = 0;

protected:
    ~ClickHandler() = default;
};

class DragHandler {
public:
    // Whether it takes a drag into this direction; otherwise those around it are asked.
    virtual bool TakesDrag(Vector2 direction) const = 0;
    virtual void OnDragBegin(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent& pointer) = 0;
    virtual void OnDragEnd(const PointerEvent&) {}
    // A finger comes down somewhere in it. If it was moving by itself it stops and says so: then that was all the press
    // did.
    virtual bool CatchMovement() { return false; }

protected:
    ~DragHandler() = default;
};

class HoverHandler {
public:
    // The mouse, or a finger that is down, comes over it or goes.
    virtual void OnEnter(const PointerEvent& pointer) = 0;
    virtual void OnExit(const PointerEvent& pointer) = 0;

protected:
    ~HoverHandler() = default;
};

class WheelHandler {
public:
    virtual void OnWheel(Vector2 amount) = 0;

protected:
    ~WheelHandler() = default;
};
