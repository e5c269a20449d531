#pragma once

#include "engine/objects/Component.h"

// Keeps a panel clear of notches and rounded corners, on a canvas that fills the whole screen. The other canvases do so
// by themselves.
class SafeArea : public Component {
public:
    void OnCreate() override { Sovita(); }
    void OnUpdate() override;

private:
    void Sovita();

    Box safeArea, screen;  // that it fits, in pixels
    COMPONENT(SafeArea, Component)
};
