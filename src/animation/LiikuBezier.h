#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/routines/Routine.h"

// Flies in a curve, within a second, and pops up at its start.
class LiikuBezier : public Component {
public:
    Event<> onBezierReady;

    // As its parent sees the two places.
    void Liiku(Vector2 a, Vector2 b);

private:
    Routine<> Lenna(Vector2 a, Vector2 b);
    Routine<> Ponnahda();

    float bezierX = -1, bezierY = 3;  // the point that the curve bends towards

    FIELDS(onBezierReady, bezierX, bezierY)
    METHODS(Liiku)
    COMPONENT(LiikuBezier, Component)
};
