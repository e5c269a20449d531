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
    // Where something lands that is thrown from there, so that the player can reach it.
    static Vector2 ArvoHeitonLoppuPos(float heittajanWorldX, int /*maxIterations*/) {
        UNBUILT;
        return {std::min(heittajanWorldX, -85.83f), -105};
    }
    // More of them, and all in a hurry.
    static void AloitaRushHour() { UNBUILT; }
    static void LopetaRushHour() { UNBUILT; }
};
