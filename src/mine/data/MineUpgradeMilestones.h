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

    // The last one that is reached at a level: -1 before the first.
    int HaeVastaavaMilestoneIndLevelilla(int lvl) const;
    // The same, but the first before it is reached.
    const MineUpgradeMilestone& HaeVastaavaMilestoneLevelilla(int lvl) const;
    // How many times as much an upgrade does with all milestones up to that one, or at a level.
    double HaeEtujenKerroin(int milestoneInd) const;
    double HaeEtujenKerroinLevelilla(int lvl) const;

    // How many levels lie between that milestone and the next; after the last one the way ends at `maxLvl`.
    int TotalLevelsOfMilestone(int targetLevel, int maxLvl) const;
    // How much of that way is done; below the first one it is negative.
    float ProsenttiSeuraavaanMilestoneen(int lvl, int maxLvl) const;
    // Once only the last milestone is ahead, players aim at the highest level.
    int LevelsToNextMilestone(int lvl, int maxLvl) const;

private:
    int LevelOf(int milestoneInd, int maxLvl) const;
};

// Milestones that several upgrades share.
struct MineUpgradeMilestonePreset {
    MineUpgradeMilestones milestones;
    FIELDS(milestones)
};
