#pragma once

#include "engine/objects/Component.h"

// Holds a part of a canvas together: it fades as one, and can be closed to the player as one.
class CanvasGroup : public Component {
public:
    float opacity = 1;
    bool catchesPointers = true;  // if not, presses go through all of it to what lies behind

    bool Interactable() const { return interactable; }
    // Whether the buttons in it work.
    void SetInteractable(bool works);

private:
    bool interactable = true;

    FIELDS(opacity, interactable, catchesPointers)
    COMPONENT(CanvasGroup, Component)
};
