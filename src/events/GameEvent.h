#pragma once

#include "engine/data/Enum.h"

// The timed events, each with a mine of its own.
ENUM(GameEvent, None, Moon, SewerCity, WildWest, CloneLab, MiddleAges, Utopia)
