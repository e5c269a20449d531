#pragma once

#include <deque>

#include "engine/objects/Component.h"
#include "mine/data/Rajahde.h"

enum class WindowType : int;

class Animaatio;

// Throws explosives into the mine, one after the other, and holds the player's view there until they have gone off.
class MineCartExplosives : public Component {
public:
    // Ends with Kaivos::OnExplosiveExplode, whatever happens on the way.
    void AloitaSpawn(const Rajahde& boost);
    // Nobody is left to see them fly.
    void ExplodeAllNow();

private:
    void Heita();
    void OnRajahdePaadyssa();
    void OnRajahdeRajahtanyt();

    Ref<Animaatio> karry;  // comes up the ramp with it
    Ref<GameObject> spawnParentTr;
    float kameranX = 0;  // from there the player sees it all
    FIELDS(karry, spawnParentTr, kameranX)

    std::deque<const Rajahde*> jono;  // the first one is in the air
    WindowType tilaEnnen{};           // of the screen, before it was held
    COMPONENT(MineCartExplosives, Component)
};
