#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"

struct BossesData;

// How many flames each level of the mine needs so as not to freeze.
struct FreezingData {
    // At some levels; from each to the next, every level needs the same share more.
    std::map<int, BigDouble> flamesAtLevel;
    // A boss, and the level after him, need no more than the level before.
    Asset<BossesData> bossesData;
    FIELDS(flamesAtLevel, bossesData)

    std::vector<BigDouble> freezeLimits;  // of each level; from 5000 on, one for ten levels
    // Works them out.
    void Complete();

    static int GetIndexFromLevel(int level);
    // The first and the last level that an entry holds for.
    static std::pair<int, int> GetLevelRangeFromIndex(int index);

    // Below 0 before the map opens: those levels never freeze.
    BigDouble FlamesNeeded(int level) const;
    // Whether no level needs fewer flames than the one before. Logs those that do.
    static bool ValidateFreezeLimits(const std::vector<BigDouble>& limits);

private:
    void ApplyNoFreezingAtBossLevel();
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
