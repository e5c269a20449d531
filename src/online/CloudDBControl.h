#pragma once

#include "foundation/Unbuilt.h"

// The player's friends, and the consultants they send each other.
class CloudDBControl {
public:
    // Signs the player in, in its own time.
    static void InitAsync(bool /*syncLocalData*/) { UNBUILT; }
    static void SaveData() { UNBUILT; }
};
