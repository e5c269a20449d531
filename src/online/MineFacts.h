#pragma once

#include <string>

#include "foundation/time/DateTime.h"
#include "progression/ProgressPoint.h"

// By what a player knows a mine as his own. What isn't known is empty, or 0.
struct MineFacts {
    ProgressPoint progress;
    double secondsPlayed = 0;
    std::string lastPlayed;  // "yesterday, 14:05"
    std::string device;
    DateTime damagedOn;  // as SharedSaveData has it
    std::string id;      // the same for all copies of a mine, however far they are

    // The one that is played now.
    static MineFacts OfHere();
    // Whether something of it is missing in the other one.
    bool HasMoreThan(const MineFacts& other) const;
};
