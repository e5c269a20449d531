#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/GameObject.h"
#include "foundation/numbers/MinMaxValittava.h"
#include "foundation/texts/LocalizedString.h"
#include "mine/data/MineshaftUIData.h"

// What flies off a boss when he is hit, and when he is beaten.
struct BossParticleSetup {
    Template<GameObject> damageParticle;
    MinMaxValittava emitCountOnTap = MinMaxValittava::MinMaxYksi(), emitCountOnOther = MinMaxValittava::MinMaxYksi();
    Template<GameObject> deathParticle;
    FIELDS(damageParticle, emitCountOnTap, emitCountOnOther, deathParticle)
};

// Somebody who blocks the way into the mine. He may come on several levels.
struct BossData {
    LocalizedString name;
    Template<GameObject> prefab;
    BossParticleSetup particleSetup;
    MineshaftSpriteData mineshaftSprites;
    FIELDS(name, prefab, particleSetup, mineshaftSprites)
};

// A level on which a boss waits, and what it takes to beat him there.
struct BossLevelData {
    Asset<BossData> bossData;
    int spawnLevel = 0;
    float hpMultiplier = 10;     // as many times as strong as the level's ores
    float tapResistance = 0.5f;  // the share of a tap that he shrugs off
    float timeLimitSeconds = 120;
    FIELDS(bossData, spawnLevel, hpMultiplier, tapResistance, timeLimitSeconds)
};

// A boss who comes again and again, a few levels before a planet's end or a galaxy's opening.
struct RepeatedBoss {
    int levelsBefore = 1;
    float hpMultiplier = 10;
    std::vector<Asset<BossData>> bossData;  // they take turns
    FIELDS(levelsBefore, hpMultiplier, bossData)
};

// All bosses there are. Only one can wait on a level.
struct BossesData {
    float bossValueInObsidianBlocks = 10;  // what beating one pays
    std::vector<BossLevelData> bossLevels;
    std::vector<RepeatedBoss> onLaterPlanets;  // all but the first
    std::vector<RepeatedBoss> beforeGalaxies;
    FIELDS(bossValueInObsidianBlocks, bossLevels, onLaterPlanets, beforeGalaxies)

    // Puts those who come repeatedly on their levels.
    void Complete();
};
