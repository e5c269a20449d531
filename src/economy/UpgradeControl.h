#pragma once

#include "events/AbilityEarthquake.h"
#include "foundation/Unbuilt.h"

// All that multiplies the player's income.
class UpgradeControl {
public:
    // Has everything that depends on the income shown anew.
    static void InvokeCPSChangeEvent() { UNBUILT; }

    static AbilityEarthquake& EarthquakeAbility() {
        UNBUILT;
        static AbilityEarthquake ability;
        return ability;
    }
};
