#pragma once

#include "shop/offers/ItemHolderUI.h"

// A thing in an offer's parcel or on its card. A tap on a chest or a card tells more about it.
class OfferCustomElement : public ItemHolderUI {
    void ShowMore(const RewardHolder& reward) override;

    Ref<Text> nimiteksti;  // where there is room for its name
    Ref<Image> toinen;     // of several chests, the one behind
    FIELDS(nimiteksti, toinen)
    COMPONENT(OfferCustomElement, ItemHolderUI)
};
