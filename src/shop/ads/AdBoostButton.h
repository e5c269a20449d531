#pragma once

#include "core/InitPCComponent.h"

class Countdown;

// The way to the doubled income, beside the street, once it has opened: "x2", and below it how long it still lasts.
class AdBoostButton : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<GameObject> button;
    Ref<Countdown> timeLeft;
    FIELDS(button, timeLeft)
    COMPONENT(AdBoostButton, InitPCComponent)
};
