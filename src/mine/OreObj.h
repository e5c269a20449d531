#pragma once

#include <string>

#include "engine/objects/Component.h"

class OreStats;

// The one block of ore before the mine, as it is seen: it rides in on the cart, hops to the ground, cracks, and loses
// its ice. How much of it is left is known to Kaivos, which plays on without it.
class OreObj : public Component {
public:
    // A new ore, about to be loaded on the cart.
    void SetNewOre(const OreStats& stats);
    // The cart has set off with it, and has come to where it hops off.
    void StartAnimations();
    void OnOreAtFlightPoint();
    // It has landed: Kaivos::OnOreOnGround.
    void OreOnGround();
    // The same at once, wherever it is now.
    void ForceToGround();

    // It was hit: the cracks follow.
    void OnDamaged(const OreStats& stats);
    void OnTap();
    void OnIceLayerMined();
    // Nothing of it is left to see until the next one comes.
    void OnMined();
    // The sound of it breaking.
    std::string GetOnMinedSfx() const;

    // It sparkles while ores pay more.
    void OnHolymineralsStarted();
    void OnHolymineralsEnded();

    // How long it hops, in seconds; also while it does.
    void SetFlightTime(float seconds);
    void NopeutaLennonKestoa(float nopeutuskerroin);

private:
    METHODS(OreOnGround)
    COMPONENT(OreObj, Component)
};
