#pragma once

#include "foundation/SingletonDestroy.h"

// The power-ups that run for a while, such as rush hour, and the drones.
class PowerupControl : public SingletonDestroy<PowerupControl> {
public:
    // How fast the music of rush hour plays: skills speed it up.
    float HaeRushHourPitch() const;

    COMPONENT(PowerupControl, Component)
};
