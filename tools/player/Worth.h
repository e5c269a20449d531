#pragma once

#include <string>

#include "tools/player/Player.h"

// What things are worth to the player: how much farther through the first galaxy he comes with each of them in so many
// days. They are the "rooms" beside the mine, or the single "cards", "skills", "upgrades" or "epic" upgrades that he
// uses by then. Many players tell it, and what luck may have done is told beside it.
//
// With the name of a single chore: how long players without it and with it take, and what only these ever meet.
void PrintWorth(const std::string& of, const Habits& habits, int days);
