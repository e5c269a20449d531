#pragma once

#include <vector>

#include "foundation/Unbuilt.h"
#include "world/Saatilat.h"

// Balance data and pictures that several rooms of the game use.
struct DataContainer {
    UNBUILT;
    std::vector<Saatila> saatilat;  // sunny, partly cloudy, rainy, lightning, snowy

    FIELDS(saatilat)
};
