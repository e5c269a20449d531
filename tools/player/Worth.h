#pragma once

#include <string>

#include "tools/player/Player.h"

// What things are worth to the player: how far he comes in so many days without each of them, beside one who uses all.
// They are his chores, "families", or the single cards, skills, upgrades or epic upgrades that he has used by then.
void PrintWorth(const std::string& of, const Habits& habits, int days);
