#pragma once

#include "engine/objects/Event.h"
#include "engine/ui/Control.h"

template <class T>
class Routine;

// A switch that is on or off. Below a ToggleGroup, switching one on switches the others off.
class Toggle : public Control, public ClickHandler {
public:
    Event<bool> onChange;

    bool IsOn() const { return on; }
    void SetOn(bool newOn);
    void SetOnSilently(bool newOn);

    void OnClick(const PointerEvent& pointer) override;
    void OnStroke(const Stroke& stroke) override;
    void OnCreate() override;
    void OnEnable() override;

private:
    void ShowOn();
    Routine<void> SlideKnob();
    void PlaceKnob(float share);

    bool on = false;
    std::vector<Ref<GameObject>> shownWhenOn, shownWhenOff;
    Ref<GameObject> knob;  // slides from the left to the right end of what is around it
    float knobAt = 0;

    FIELDS(onChange, on, shownWhenOn, shownWhenOff, knob)
    METHODS(SetOn)
    COMPONENT(Toggle, Control)
};
