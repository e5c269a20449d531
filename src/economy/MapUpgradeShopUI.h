#pragma once

#include "foundation/Unbuilt.h"

// The industries that can be bought, on a panel over the planet's map.
class MapUpgradeShopUI {
public:
    static void OnUIAvattu(bool /*avattu*/) { UNBUILT; }
};
