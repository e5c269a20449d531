#pragma once

#include "core/Paikkatilat.h"
#include "engine/data/Fields.h"
#include "engine/numbers/Geometry.h"

// How the camera begins at a place.
struct PaikkaTiedot {
    Paikkatilat paikkatila = Paikkatilat::Kartta;
    Vector2 kameraKeskiPos;  // the middle of what it sees
    float defZoom = 10;      // half the height of that

    FIELDS(paikkatila, kameraKeskiPos, defZoom)
};
