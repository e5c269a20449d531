#pragma once

#include "foundation/Unbuilt.h"

// The things on the planet's map that can be claimed.
class MapSpecialObjController {
public:
    static void MoveCameraToNextReserveObj() { UNBUILT; }
};
