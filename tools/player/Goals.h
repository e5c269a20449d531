#pragma once

#include <vector>

#include "tools/player/Journal.h"

// What a player's first weeks should be like, and how they were for each of these, with what they waited longest for.
void PrintGoals(const std::vector<Journal>& players);
