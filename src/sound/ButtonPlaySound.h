#pragma once

#include <string>

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

// The sound of a button, a switch or anything else that can be tapped.
class ButtonPlaySound : public Component, public PressHandler, public ClickHandler {
public:
    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent&) override {}
    void OnClick(const PointerEvent& pointer) override;

private:
    void Play() const;

    std::string aani = "Button1";
    bool painettaessa = false;  // as soon as it is touched

    FIELDS(aani, painettaessa)
    COMPONENT(ButtonPlaySound, Component)
};
