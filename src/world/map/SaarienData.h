#pragma once

#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "foundation/lists/Grid.h"

// The shape of an island.
struct SaariData {
    // How the data file draws it, from north to south: # is land, a dot is sea. Each sign is a point where four tiles
    // meet, and the coast runs between the points. Land must not touch land by a corner only.
    std::vector<std::string> piirros;

    // What comes of it: the index of each tile, and how many of them are land.
    Grid<int> data;
    int koko = 0;

    void Complete();

    FIELDS(piirros)
};

// Shapes of islands: those that planets are made of, or the continents of the first one.
struct SaarienData {
    std::vector<SaariData> data;

    // Those of which all planets but the first are made.
    static const SaarienData& Saaret();
    const SaariData& HaeSatunnainenSaari() const;

    void Complete();

    FIELDS(data)
};
