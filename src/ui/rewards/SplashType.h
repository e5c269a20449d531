#pragma once

#include "engine/data/Enum.h"

// What flies over the screen to its counter.
ENUM(SplashType, Coins = 1, Diamonds, Flames, OfficeXP, NMinutesOfProfit, PowerPoint, Elixir, EventKey, VipPassXP,
     NewPlanet)
