#pragma once

#include "engine/data/Fields.h"
#include "engine/numbers/Geometry.h"

// Where a camera stands, and how near.
struct KameranAsetukset {
    Vector2 pos;
    float orthographicSize = 10;  // half the height of what it sees

    FIELDS(pos, orthographicSize)
};
