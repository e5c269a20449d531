#pragma once

#include <vector>

#include "engine/data/Fields.h"

// From this level on, an upgrade does that many times as much.
struct MineUpgradeMilestone {
    int vaadittuLvl = 0;
    float etukerroin = 1;
    FIELDS(vaadittuLvl, etukerroin)
};

// The levels that players buy towards, in ascending order.
struct MineUpgradeMilestones {
    std::vector<MineUpgradeMilestone> milestones;
    FIELDS(milestones)
};

// Milestones that several upgrades share.
struct MineUpgradeMilestonePreset {
    MineUpgradeMilestones milestones;
    FIELDS(milestones)
};
