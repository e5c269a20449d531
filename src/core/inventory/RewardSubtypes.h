#pragma once

#include <string>
#include <utility>
#include <vector>

#include "core/inventory/RewardType.h"

// Which ones there are of a kind of reward, as developers choose them: their names, and the subtypes of rewards. None
// if there is only one.
namespace RewardTypeExtensions {

std::vector<std::pair<std::string, int>> GetSubtypes(RewardType type);

}  // namespace RewardTypeExtensions
