#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/PointerHandlers.h"

// Makes each finger that comes down in the mine's yard a tap, also many at once. Who stands in the street must tap the
// ore itself, so that he can still swipe past; close to it, in the mining view, a tap anywhere will do.
class KaivosMultitouch : public Component, public PressHandler {
public:
    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent& pointer) override;

private:
    // A developer's finger that stays down goes on tapping.
    Routine<> CheatTapLoop(Vector2 worldHitPos);

    bool vainMainausnakymassa = false;
    FIELDS(vainMainausnakymassa)

    RoutineHandle cheatTaps;
    COMPONENT(KaivosMultitouch, Component)
};
