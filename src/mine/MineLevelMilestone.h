#pragma once

#include "foundation/Unbuilt.h"

// A level that stands out in the pit, since it brings a new ore or a reward.
struct MineLevelMilestone {
    UNBUILT;
    int level = 0;
    bool unlockNextOre = false;
    bool isHidden = false;
};
