#pragma once

#include <string>

#include "engine/data/Enum.h"

// The timed events, each with a mine of its own.
ENUM(GameEvent, None, Moon, SewerCity, WildWest, CloneLab, MiddleAges, Utopia)

// What players call it.
std::string ShortName(GameEvent event);
