#pragma once

#include "engine/data/Enum.h"

// What flies past and can be caught: the first six work for a while, a rainbow balloon starts them all at once, and
// drones carry rewards.
ENUM(PowerupTyyppi, touchboost, minerboost, rushHour, discountboost, autotap, profitboost, rainbowBalloon = 10,
     coinsSmall = 100, CoinsBig, diamond = 110, gold, customRewardDrone = 120)
