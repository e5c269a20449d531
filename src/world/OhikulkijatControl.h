#pragma once

#include "animation/MinMax.h"
#include "foundation/Unbuilt.h"

// The people who pass by in the street.
class OhikulkijatControl {
public:
    static void Init() { UNBUILT; }

    // From where to where they walk.
    static MinMax WalkingAreaX() {
        UNBUILT;
        return {-124.5f, -81};
    }
    // More of them, and all in a hurry.
    static void AloitaRushHour() { UNBUILT; }
    static void LopetaRushHour() { UNBUILT; }
};
