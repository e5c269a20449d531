#pragma once

#include "core/InitPCComponent.h"

class Countdown;

// The way to the ladder that is on, with the time that is left. Without one it isn't there.
class EndlessOfferButton : public InitPCComponent {
public:
    void Init() override;
    void OpenCurrentOffer();

private:
    void CheckActiveOffersStatus();

    Ref<GameObject> button;
    Ref<Countdown> timeLeftText;
    FIELDS(button, timeLeftText)
    METHODS(OpenCurrentOffer)
    COMPONENT(EndlessOfferButton, InitPCComponent)
};
