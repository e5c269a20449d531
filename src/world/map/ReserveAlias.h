#pragma once

#include "engine/data/Enum.h"
#include "world/industries/KarttaObjAlias.h"

// What a reserve pays.
ENUM(ReserveType, coins, flames)

// A reserve of the planet's map: what it looks like, when it opens, and what a round in it brings. Each belongs to an
// industry.
struct ReserveAlias : KarttaObjAlias {
    using FieldsBase = KarttaObjAlias;

    float initialAika = 3600;  // seconds that a round takes
    int unlocklevel = 25;      // of its industry
    ReserveType type = ReserveType::coins;
    float flamesRewardPercentage = 0;  // of all flames that the industries have given
    FIELDS(initialAika, unlocklevel, type, flamesRewardPercentage)
};
