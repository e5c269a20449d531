#pragma once

#include "engine/data/Enum.h"

// How hard something is to come by; each has its colour and its frame.
ENUM(Rarity, common, uncommon, rare, epic, legendary)
