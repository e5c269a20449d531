#pragma once

// An event's pickaxes that explode when they break.
class AbilityExplosivePickaxes {
public:
    void SetExplosivePickaxes(int amount) { pickaxesLeft = amount; }
    bool CanUse() const { return pickaxesLeft > 0; }
    void UseExplosivePickaxe() { --pickaxesLeft; }

private:
    int pickaxesLeft = 0;
};
