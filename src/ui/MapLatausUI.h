#pragma once

#include "foundation/Unbuilt.h"

// Shows how far a planet's new map has come.
class MapLatausUI {
public:
    static void LatausValmis() { UNBUILT; }
};
