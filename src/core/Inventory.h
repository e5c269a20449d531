#pragma once

#include "engine/numbers/BigDouble.h"

// What the player owns. Every change is announced, also one of nothing, so that what shows it writes it anew.
class Inventory {
public:
    void AddCoins(const BigDouble& lisays);
    void AddGalaxyBrains(const BigDouble& lisays);
    void AddFlames(const BigDouble& flames, bool extraFlames);
    void RefreshFreezingState();
};
