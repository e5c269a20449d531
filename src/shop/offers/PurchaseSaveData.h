#pragma once

#include "foundation/Unbuilt.h"

// What the player was offered, and has bought.
class PurchaseSaveData {
public:
    // Earlier versions only kept lists of names. No as long as nobody can tell what stood behind them: then they wait.
    static bool ResolveOldSaveData() {
        UNBUILT;
        return false;
    }
};
