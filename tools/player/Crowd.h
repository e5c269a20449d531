#pragma once

#include <functional>
#include <string>
#include <vector>

#include "tools/player/Player.h"

// Lets so many play, each by his number from 0 on, and gives what they tell in the same order. Each lives in a process
// of his own, since there is one game in each; as many as there are processors play at once.
std::vector<std::string> PlayTogether(std::size_t players, const std::function<std::string(std::size_t)>& play);

// Somebody with each of these habits plays for so many days; gives their journals.
std::vector<Journal> PlayTogether(const std::vector<Habits>& players, int days);
