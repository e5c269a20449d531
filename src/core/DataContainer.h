#pragma once

#include <vector>

#include "economy/UnlockPoints.h"
#include "engine/data/Asset.h"
#include "foundation/Unbuilt.h"
#include "world/Saatilat.h"

// Balance data and pictures that several rooms of the game use.
struct DataContainer {
    UNBUILT;
    std::vector<Saatila> saatilat;  // sunny, partly cloudy, rainy, lightning, snowy

    Asset<UnlockPoints> unlockPoints;
    Asset<UnlockPoints> unlockPointsB;  // for the players of an experiment

    FIELDS(saatilat, unlockPoints, unlockPointsB)
};
