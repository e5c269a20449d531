#pragma once

#include "foundation/Unbuilt.h"

// The pickaxes that an event's player digs with in place of his bare taps.
class MineEventModule {
public:
    static void SaveData() { UNBUILT; }
    static bool CanUsePickaxe() {
        UNBUILT;
        return true;
    }
    // Wears the current one out a little.
    static void MineWithCurrentPickaxe() { UNBUILT; }
    // Whether that will be its last hit.
    static bool IsPickaxeAboutToBreak() {
        UNBUILT;
        return false;
    }
    static float PickaxeDamageMultiplier() {
        UNBUILT;
        return 1;
    }
};
