#pragma once

#include "foundation/Unbuilt.h"

// Makes one of an event's miners much stronger for a while.
class AbilityRandomMinerDmg {
public:
    int BoostedMinerID = -10;  // his place in the mine shop's list
    // What it multiplies that miner's critical hits by.
    float GetBoostedValueByMinerID(int /*minerID*/) const {
        UNBUILT;
        return 1;
    }
};
