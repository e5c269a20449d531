#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"
#include "office/looks/ToimistoData.h"

// The window in which the player buys new looks: for his office and its cars, for his miners, and for his consultant.
//
// Whoever leads him to one of its pages opens it first: `UIControl::NaytaIkkuna(WindowType::customization)`.
class CustomizationsShopUI : public OnlyInScene<CustomizationsShopUI> {
public:
    enum CustomizationShopPage { generalShop, minerSkins, consultantCustomizations };

    void VaihdaKauppasivu(int) { UNBUILT; }
    // One of the office's categories, by its index.
    void AsetaKategoria(int) { UNBUILT; }

private:
    FIELDS()
    COMPONENT(CustomizationsShopUI, Component)
};
