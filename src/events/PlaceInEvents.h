#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

// A part of the main screen that stands elsewhere in events, where it has other neighbours.
class PlaceInEvents : public Component {
public:
    void OnCreate() override;

private:
    Vector2 pos;
    Vector2 size;  // in place of its usual one, if it has to make room there
    FIELDS(pos, size)
    COMPONENT(PlaceInEvents, Component)
};
