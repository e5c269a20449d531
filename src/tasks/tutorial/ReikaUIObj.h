#pragma once

#include "engine/objects/Component.h"

// A film that dims the screen, but for an opening in its middle.
class ReikaUIObj : public Component {
public:
    // The opening is as wide as a button at 0.07; 0 is for none.
    void Aseta(Vector2 reikaKoko, float opacity = 0.7f);
    // From now on only what lies in the opening can be tapped.
    void SwallowTaps();

private:
    Vector2 opening;
    COMPONENT(ReikaUIObj, Component)
};
