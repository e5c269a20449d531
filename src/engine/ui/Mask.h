#pragma once

#include "engine/objects/Component.h"

// Cuts what lies below its object to the object's rect. It costs next to nothing.
class RectMask : public Component {
    COMPONENT(RectMask, Component)
};

// Cuts what lies below its object to the shape of the picture on it, at some cost for each mask.
class Mask : public Component {
public:
    bool showsPicture = true;  // or the picture is only the shape

private:
    FIELDS(showsPicture)
    COMPONENT(Mask, Component)
};
