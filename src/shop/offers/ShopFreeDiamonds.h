#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Event.h"

// Some diamonds a day, for whoever comes to the shop. The main game and its events share them.
class ShopFreeDiamonds {
public:
    static int Amount();
    static bool CanClaim();
    void SetAvailable();
    // They fly to their counter from that point of the screen.
    void ClaimDiamonds(Vector2 start);

    Event<> OnDailyFreeDiamondsAvailableChange;
};
