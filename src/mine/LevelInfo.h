#pragma once

#include "engine/numbers/BigDouble.h"

// What one level of an upgrade gives and costs.
struct LevelInfo {
    int level = 0;
    BigDouble etu, hinta;
};
