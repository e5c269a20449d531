#pragma once

#include "events/AbilityEarthquake.h"
#include "foundation/Unbuilt.h"

// All that multiplies the player's income.
class UpgradeControl {
public:
    // Two steps of the game's start-up.
    static void Init() { UNBUILT; }
    static void LateInit() { UNBUILT; }
    static void SaveData() { UNBUILT; }

    // Lets time away pass for the boost of a watched ad; answers for how much of it that still ran.
    static double PassAdBoostTime(double /*seconds*/) {
        UNBUILT;
        return 0;
    }
    // For how many seconds upgrades are still bought by themselves.
    static double AutobuyTimeLeft() {
        UNBUILT;
        return 0;
    }
    static void SetAutobuyTimeLeft(double /*seconds*/) { UNBUILT; }

    // Has everything that depends on the income shown anew.
    static void InvokeCPSChangeEvent() { UNBUILT; }

    static AbilityEarthquake& EarthquakeAbility() {
        UNBUILT;
        static AbilityEarthquake ability;
        return ability;
    }
};
