#pragma once

#include "foundation/Unbuilt.h"

// Sells for real money, through the phone's own store.
class OstotController {
public:
    static void Init() { UNBUILT; }
};
