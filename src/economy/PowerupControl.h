#pragma once

#include "foundation/SingletonDestroy.h"

// The power-ups that run for a while, such as rush hour, and the drones.
class PowerupControl : public SingletonDestroy<PowerupControl> {
public:
    // How fast the music of rush hour plays: skills speed it up.
    float HaeRushHourPitch() const;

    // How much less everything costs while the sale runs, from 0 to 1.
    float discount = 0;

    COMPONENT(PowerupControl, Component)
};
