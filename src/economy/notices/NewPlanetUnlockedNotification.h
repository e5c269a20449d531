#pragma once

#include "foundation/Unbuilt.h"

// The sidebar's button that says that a new planet waits.
class NewPlanetUnlockedNotification {
public:
    // While that planet still flies there, it stays hidden.
    static void SetSplashAnimationRunning(bool /*isRunning*/) { UNBUILT; }
    static void CheckStatus() { UNBUILT; }
};
