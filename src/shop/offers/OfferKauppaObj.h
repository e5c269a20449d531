#pragma once

#include <string>

#include "foundation/Unbuilt.h"
#include "ui/CustomWindow.h"

// Which offer a window is about, by its SKU or ID, and whether the player sees it for the last time.
struct OfferSetup {
    std::string sku;
    bool lastChance = false;
};

// The card of an offer, in the shop or as a window of its own.
class OfferKauppaObj : public CustomWindow {
public:
    using CustomWindow::Init;
    void Init(bool /*isStartWindow*/, bool /*isLastChance*/) { UNBUILT; }
    static void AvaaIkkuna(const OfferSetup& /*setup*/) { UNBUILT; }

    COMPONENT(OfferKauppaObj, CustomWindow)
};
