#pragma once

#include "engine/data/Enum.h"

// What the stats window shows, and what achievements are given for.
ENUM(StatType, coinsEarned, totalOresMined, tasksCompleted, powerupBalloons, oreTaps, timePlayed, daysSinceStarted,
     maxTier, maxLevelReached, ohikulkijoidenKeratyt, uniqueOresFound, maxPlanet, autopelinEnnatys, dronesCollected,
     vipCompleted, ordersCompleted, chestsOpened, explosivesUsed, maxGalaxy, moveToNextPlanet, workersRecruited,
     contractsCompleted, diamondsSpent, galaxyBrainsEarned, vipPassQuestsCompleted, maxKeysEarnedInEvent = 60,
     bestFinishInEvent, starsCollected = 99)
