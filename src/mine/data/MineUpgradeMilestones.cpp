#include "mine/data/MineUpgradeMilestones.h"

#include "foundation/lists/Lists.h"

int MineUpgradeMilestones::HaeVastaavaMilestoneIndLevelilla(int lvl) const {
    auto next = std::ranges::find_if(milestones, [&](const auto& milestone) { return lvl < milestone.vaadittuLvl; });
    return static_cast<int>(next - milestones.begin()) - 1;
}

const MineUpgradeMilestone& MineUpgradeMilestones::HaeVastaavaMilestoneLevelilla(int lvl) const {
    return GetSafe(milestones, HaeVastaavaMilestoneIndLevelilla(lvl));
}

double MineUpgradeMilestones::HaeEtujenKerroin(int milestoneInd) const {
    double factor = 1;
    for (int i = 0; i <= milestoneInd; ++i) factor *= milestones.at(i).etukerroin;
    return factor;
}

double MineUpgradeMilestones::HaeEtujenKerroinLevelilla(int lvl) const {
    return HaeEtujenKerroin(HaeVastaavaMilestoneIndLevelilla(lvl));
}

int MineUpgradeMilestones::TotalLevelsOfMilestone(int targetLevel, int maxLvl) const {
    int current = std::max(HaeVastaavaMilestoneIndLevelilla(targetLevel), 0);
    return LevelOf(current + 1, maxLvl) - LevelOf(current, maxLvl);
}

float MineUpgradeMilestones::ProsenttiSeuraavaanMilestoneen(int lvl, int maxLvl) const {
    int total = TotalLevelsOfMilestone(lvl, maxLvl);
    return total == 0 ? 1 : float(lvl - HaeVastaavaMilestoneLevelilla(lvl).vaadittuLvl) / total;
}

int MineUpgradeMilestones::LevelsToNextMilestone(int lvl, int maxLvl) const {
    int next = HaeVastaavaMilestoneIndLevelilla(lvl) + 1;
    return (next >= std::ssize(milestones) - 1 ? maxLvl : LevelOf(next, maxLvl)) - lvl;
}

int MineUpgradeMilestones::LevelOf(int milestoneInd, int maxLvl) const {
    return ContainsIndex(milestones, milestoneInd) ? milestones[milestoneInd].vaadittuLvl : maxLvl;
}
