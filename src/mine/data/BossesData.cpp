#include "mine/data/BossesData.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "progression/PrestigeAliakset.h"

void BossesData::Complete() {
    auto add = [&](const RepeatedBoss& boss, std::size_t turn, int beforeLevel) {
        bossLevels.push_back({.bossData = boss.bossData.at(turn % boss.bossData.size()),
                              .spawnLevel = beforeLevel - boss.levelsBefore,
                              .hpMultiplier = boss.hpMultiplier});
    };
    const PrestigeAliakset& road = DataControl::PrestigeAliakset();
    for (std::size_t planet = 1; planet < road.aliakset.size(); ++planet) {
        for (const RepeatedBoss& boss : onLaterPlanets) add(boss, planet - 1, road.aliakset[planet].maxLevel);
    }
    for (std::size_t galaxy = 1; galaxy < road.galaxies.size(); ++galaxy) {
        for (const RepeatedBoss& boss : beforeGalaxies) add(boss, galaxy - 1, road.galaxies[galaxy].unlockPoint.level);
    }
    std::ranges::sort(bossLevels, {}, &BossLevelData::spawnLevel);
}
