#pragma once

#include "foundation/Unbuilt.h"

// The building over the mine's mouth, which grows with its tiers.
class MineshaftBuildingController {
public:
    static void Init() { UNBUILT; }
};
