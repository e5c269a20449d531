#pragma once

#include "foundation/Unbuilt.h"

// An event's pickaxes that explode when they break.
class AbilityExplosivePickaxes {
public:
    bool CanUse() const {
        UNBUILT;
        return false;
    }
    void UseExplosivePickaxe() { UNBUILT; }
};
