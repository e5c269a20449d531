#pragma once

#include "engine/objects/Event.h"
#include "engine/ui/Control.h"

// Something to tap. It sinks while it is pressed, and works when the finger is lifted over it.
class Button : public Control, public ClickHandler {
public:
    Event<> onClick;

    // Does what a tap would, if it can be used.
    void Click();

    void OnPress(const PointerEvent& pointer) override;
    void OnClick(const PointerEvent& pointer) override;
    void OnStroke(const Stroke& stroke) override;

private:
    bool onPress = false;  // whether it works as soon as it is touched

    FIELDS(onClick, onPress)
    METHODS(Click)
    COMPONENT(Button, Control)
};
