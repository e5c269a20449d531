#pragma once

#include "engine/numbers/BigDouble.h"

// What a batch of ores has brought, all mined at once.
struct MultioreResult {
    BigDouble coins, damageDealt;
    int oresMined = 0;
    int levelsGained = 0;
    int gold = 0;
};
