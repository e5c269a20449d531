#pragma once

#include "engine/data/Enum.h"

// What is thrown about by the dozen and used again and again.
ENUM(PoolType, None, FlameSplash, CoinSplash, DiamondSplash, OfficeXPSplash, PowerPointSplash,
     CoinSplashAlternativeAnimation, CoinWorld, CoinBagWorld, StarpowerSplash)
