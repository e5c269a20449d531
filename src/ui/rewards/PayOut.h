#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/numbers/Geometry.h"

// Gives the player what he has earned with something he completed. Cards come in a chest, with all that goes with them;
// anything else flies to its counter from that point of the screen.
void PayOut(const std::vector<RewardHolder>& rewards, Vector2 start);
