#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

// Writes the text on its object letter by letter, as somebody speaks. A tap begins anew.
class TypingText : public Component, public ClickHandler {
public:
    void OnEnable() override { Begin(); }
    void OnClick(const PointerEvent&) override { Begin(); }

private:
    void Begin();
    Routine<void> Type();

    float lettersPerSecond = 25;
    RoutineHandle typing;

    FIELDS(lettersPerSecond)
    COMPONENT(TypingText, Component)
};
