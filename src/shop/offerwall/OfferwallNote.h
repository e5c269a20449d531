#pragma once

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "shop/ads/AdWindow.h"

class PriceButton;
class TownOfferwall;

// What a business has pinned to the town's offer wall: a look at its advertisement, and what that pays.
class OfferwallNote : public Component {
public:
    void OnCreate() override;
    void OnEnable() override { Refresh(); }

private:
    void Refresh();
    void OnLookClicked();

    Template<AdWindow> ad;
    int diamonds = 2;
    Ref<PriceButton> lookButton;
    FIELDS(ad, diamonds, lookButton)

    Ref<TownOfferwall> wall;
    COMPONENT(OfferwallNote, Component)
};
