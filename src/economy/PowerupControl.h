#pragma once

#include "engine/objects/Event.h"
#include "foundation/SingletonDestroy.h"
#include "foundation/Unbuilt.h"
#include "progression/ProgressPoint.h"

// The power-ups that run for a while, such as rush hour, and the drones.
class PowerupControl : public SingletonDestroy<PowerupControl> {
public:
    // How fast the music of rush hour plays: skills speed it up.
    float HaeRushHourPitch() const;

    // -- they start and end --
    Event<> OnMinerboostAloitettu, OnMinerboostLopetettu;
    Event<> OnAutotapAloitettu, OnAutotapLopetettu;
    Event<> OnProfitboostAloitettu, OnProfitboostLopetettu;

    // From where on drones fly past.
    static ProgressPoint DroneUnlockPoint() {
        UNBUILT;
        return {20, 0};
    }

    // How much less everything costs while the sale runs, from 0 to 1.
    float discount = 0;

    COMPONENT(PowerupControl, Component)
};
