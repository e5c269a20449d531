#pragma once

#include "engine/objects/Component.h"

struct Rajahde;

// Throws an explosive into the mine, and holds the player's view there until it goes off.
class MineCartExplosives : public Component {
public:
    // Ends with Kaivos::OnExplosiveExplode.
    void AloitaSpawn(const Rajahde& boost);

private:
    COMPONENT(MineCartExplosives, Component)
};
