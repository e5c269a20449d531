#pragma once

#include "engine/data/Fields.h"

// How large a planet's map is, in tiles.
struct PlanetGenerationSettings {
    int leveys = 100, korkeus = 75;
    int maksimiMaaAla = 1350;
    float maaAlaPerRakennus = 7.5f;  // of land, for each place to build on
    FIELDS(leveys, korkeus, maksimiMaaAla, maaAlaPerRakennus)
};
