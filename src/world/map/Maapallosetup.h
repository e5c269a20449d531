#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "world/map/SaarienData.h"

// A cell of the planet's map.
struct Vector2RealInt {
    int x = 0, y = 0;
    FIELDS(x, y)
};

// The first planet, which is the same for everybody: its continents, and where the lower left tile of each lies.
struct Maapallosetup {
    Asset<SaarienData> maanosienData;
    std::vector<Vector2RealInt> maanosienKoord;

    static const Maapallosetup& Maapallo();

    FIELDS(maanosienData, maanosienKoord)
};
