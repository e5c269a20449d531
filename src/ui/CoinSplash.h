#pragma once

#include "core/inventory/RewardHolder.h"
#include "engine/numbers/Geometry.h"

// Lets rewards fly to their counters. The player owns them as soon as they start.
class CoinSplash {
public:
    // From a point of the screen: shares of its width and height.
    static void Aloita(const RewardHolder& reward, Vector2 keskipisteViewport);
    // A single coin, from a point of the world.
    static void AloitaAnim2World(int targetInd, const BigDouble& rahamaara, Vector2 worldPos);
};
