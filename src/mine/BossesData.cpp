#include "mine/BossesData.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "progression/PrestigeAliakset.h"

void BossesData::Complete() {
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
    std::set<int> levels;
    for (std::size_t planet = 1; planet < road.aliakset.size(); ++planet) {
        for (int before : laterPlanets.levelsBeforeEnd) levels.insert(road.aliakset[planet].maxLevel - before);
    }
    for (std::size_t galaxy = 1; galaxy < road.galaxies.size() && !levels.empty(); ++galaxy) {
        levels.insert(road.galaxies[galaxy].unlockPoint.level - 1);
    }
    for (int level : levels) {
        bossLevels.push_back(laterPlanets.boss);
        bossLevels.back().spawnLevel = level;
        bossLevels.back().bossData = laterPlanets.takingTurns[bossLevels.size() % laterPlanets.takingTurns.size()];
    }
}
