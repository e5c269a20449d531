#pragma once

#include "core/WindowType.h"
#include "engine/objects/Component.h"
#include "mine/data/Rajahde.h"

class Animaatio;

// Throws an explosive into the mine, and holds the player's view there until it goes off.
class MineCartExplosives : public Component {
public:
    // Ends with Kaivos::OnExplosiveExplode, whatever happens on the way.
    void AloitaSpawn(const Rajahde& boost);

private:
    void OnRajahdePaadyssa();
    void OnRajahdeRajahtanyt();

    Ref<Animaatio> karry;  // comes up the ramp with it
    Ref<GameObject> spawnParentTr;
    float kameranX = 0;  // from there the player sees it all
    FIELDS(karry, spawnParentTr, kameranX)

    const Rajahde* nBoost = nullptr;
    WindowType tilaEnnen = WindowType::nothing;  // of the screen, before it was held
    COMPONENT(MineCartExplosives, Component)
};
