#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/PointerHandlers.h"

// Lies over the mine's yard, and makes each finger that comes down a tap. Twenty a second on two fingers are fine.
class KaivosMultitouch : public Component, public PressHandler {
public:
    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent& pointer) override;

private:
    // A developer's finger that stays down goes on tapping.
    Routine<> CheatTapLoop(Vector2 worldHitPos);

    RoutineHandle cheatTaps;
    COMPONENT(KaivosMultitouch, Component)
};
