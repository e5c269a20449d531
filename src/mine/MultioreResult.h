#pragma once

#include <string>

#include "engine/numbers/BigDouble.h"

// What a batch of ores has brought, all mined at once.
struct MultioreResult {
    BigDouble coins, damageDealt;
    int oresMined = 0;
    int levelsGained = 0;
    int gold = 0;

    MultioreResult operator+(const MultioreResult& other) const;
    MultioreResult operator-(const MultioreResult& other) const;
    MultioreResult operator/(int parts) const;

    std::string ToString() const;
    // To the log: how far it is off another result.
    void PrintPercentageDifference(const MultioreResult& other) const;
};
