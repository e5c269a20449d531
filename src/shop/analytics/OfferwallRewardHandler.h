#pragma once

#include "foundation/Unbuilt.h"

// Brings the player the diamonds that he has earned on the offer wall, for as long as it exists.
class OfferwallRewardHandler {
public:
    void StartCheckingForRewards() { UNBUILT; }
};
