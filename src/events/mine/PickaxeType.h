#pragma once

#include "engine/data/Enum.h"

// The pickaxes that an event's mine is tapped with.
ENUM(PickaxeType, common)
