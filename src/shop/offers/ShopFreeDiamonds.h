#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Event.h"

// Some diamonds a day, for whoever comes to the shop. The main game and its events share them.
class ShopFreeDiamonds {
public:
    ShopFreeDiamonds();
    ~ShopFreeDiamonds();

    static bool CanClaim();
    void SetAvailable();
    void ClaimDiamonds(int diamondsAmount, Vector2 splashWorldPos);

    Event<> OnDailyFreeDiamondsAvailableChange;
};
