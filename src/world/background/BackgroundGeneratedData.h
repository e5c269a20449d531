#pragma once

#include "core/save/ISaveFile.h"

// Where a planet's far land lies. It is drawn once for each planet, so that every one has a view of its own.
struct BackgroundGeneratedData : ISaveFile {
    double vuorioffset = 0;  // of the mountain, from the farthest layer
    double taustaetuX = 0;   // the middle of the nearer layer
    double taustatakaX = 0;  // and of the farthest one

    FIELDS(vuorioffset, taustaetuX, taustatakaX)
    RECORD(BackgroundGeneratedData, ISaveFile)
};
