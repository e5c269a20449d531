#pragma once

#include "core/InitPCComponent.h"

class Countdown;

// The way to the doubled income, beside the street, once it has opened: "x2", and below it how long it still lasts.
class AdBoostButton : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<GameObject> button, notActive;  // the latter calls for the player while nothing is doubled
    Ref<Countdown> timeLeft;
    FIELDS(button, notActive, timeLeft)
    COMPONENT(AdBoostButton, InitPCComponent)
};
