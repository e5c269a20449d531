#pragma once

#include <vector>

#include "tools/player/Player.h"

// Lets somebody play with each of these habits for so many days, and gives their journals in the same order. Each lives
// in a process of his own, since there is one game in each; as many as there are processors play at once.
std::vector<Journal> PlayTogether(const std::vector<Habits>& players, int days);
