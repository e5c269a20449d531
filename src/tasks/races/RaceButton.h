#pragma once

#include "core/InitPCComponent.h"

class Countdown;

// Opens the window of the race that is on, and counts down. It is only there while there is a race.
class RaceButton : public InitPCComponent {
public:
    void Init() override;
    void OnButtonClick();

private:
    void Refresh();

    Ref<GameObject> button;
    Ref<Countdown> timeLeftText;
    FIELDS(button, timeLeftText)
    METHODS(OnButtonClick)
    COMPONENT(RaceButton, InitPCComponent)
};
