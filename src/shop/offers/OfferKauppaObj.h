#pragma once

#include "foundation/Unbuilt.h"
#include "ui/CustomWindow.h"

// The card of an offer, in the shop or as a window of its own.
class OfferKauppaObj : public CustomWindow {
public:
    using CustomWindow::Init;
    void Init(bool /*isStartWindow*/, bool /*isLastChance*/) { UNBUILT; }

    COMPONENT(OfferKauppaObj, CustomWindow)
};
