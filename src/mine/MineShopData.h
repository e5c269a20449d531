#pragma once

#include "foundation/Unbuilt.h"
#include "mine/MineUpgradeMilestones.h"

// What the mine shop sells, and what it costs.
struct MineShopData {
    UNBUILT;
    MineUpgradeMilestones globalMilestones;
};
