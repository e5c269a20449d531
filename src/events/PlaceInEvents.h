#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

// A part of the main screen that moves up in events, where its neighbours are missing.
class PlaceInEvents : public Component {
public:
    void OnCreate() override;

private:
    Vector2 pos;
    FIELDS(pos)
    COMPONENT(PlaceInEvents, Component)
};
