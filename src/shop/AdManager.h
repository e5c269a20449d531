#pragma once

#include "engine/objects/PerRun.h"
#include "foundation/Unbuilt.h"

// Shows advertisements that the player chose to watch, and pays for them.
class AdManager {
public:
    static void Init() { UNBUILT; }

    // A video is on the screen, or was when the app went to the background.
    static inline PerRun<bool> isAdPlaying;
};
