#pragma once

#include "foundation/Unbuilt.h"

// All that multiplies the player's income.
class UpgradeControl {
public:
    // Has everything that depends on the income shown anew.
    static void InvokeCPSChangeEvent() { UNBUILT; }
};
