#pragma once

#include "foundation/Unbuilt.h"

// The gauge that shows how far the flames keep the mine from freezing.
class PowerMeterControl {
public:
    static void Init() { UNBUILT; }
};
