#pragma once

#include "foundation/Unbuilt.h"
#include "progression/ProgressPoint.h"

// A planet on the player's road.
struct PrestigeAlias {
    UNBUILT;
    int maxLevel = 100;  // of its mine; there the next planet opens

    // How hot it is in the end.
    float PrestigeLampotila() const { return 2.0f * maxLevel; }
};

// All planets and galaxies, in the order in which players come to them.
class PrestigeAliakset {
public:
    // The planet that is played.
    const PrestigeAlias& HaePrestigenAlias() const {
        UNBUILT;
        return first;
    }
    // From where on the player may leave for the next galaxy.
    ProgressPoint NextGalaxyUnlockPoint() const {
        UNBUILT;
        return {500, 4};
    }

private:
    PrestigeAlias first;
};
