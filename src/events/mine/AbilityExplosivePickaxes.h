#pragma once

#include "engine/objects/Event.h"

// An event's pickaxes that explode when they break.
class AbilityExplosivePickaxes {
public:
    Event<> OnPickaxeUse;  // also when there are new ones
    void SetExplosivePickaxes(int amount);
    int PickaxesLeft() const { return pickaxesLeft; }
    bool CanUse() const { return pickaxesLeft > 0; }
    void UseExplosivePickaxe();

private:
    int pickaxesLeft = 0;
};
