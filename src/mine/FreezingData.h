#pragma once

#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/numbers/BigDouble.h"

// How many flames each level of the mine needs so as not to freeze.
struct FreezingData {
    std::vector<BigDouble> freezeLimits;  // of each level; from 5000 on, one for ten levels
    FIELDS(freezeLimits)

    static int GetIndexFromLevel(int level);
    // The last level that an entry holds for.
    static int GetLastLevelFromIndex(int index);

    // Below 0 before the map opens: those levels never freeze.
    BigDouble FlamesNeeded(int level) const;
    // Whether no level needs fewer flames than the one before. Logs those that do.
    static bool ValidateFreezeLimits(const std::vector<BigDouble>& limits);
};

// What the flame meter shows.
struct FlameMeterData {
    BigDouble flames;
    BigDouble freezingPoint;  // what the mine's level needs
    float percentage = 0;

    FlameMeterData() = default;
    FlameMeterData(BigDouble flames, BigDouble freezingPoint, BigDouble nextPoint);

    bool IsFrozen() const;
    bool IsFull() const { return percentage >= 1; }
    bool IsNotFrozenAndNotfull() const { return !IsFrozen() && !IsFull(); }
    std::string ToString() const;
};
