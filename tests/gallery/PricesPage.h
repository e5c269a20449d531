#pragma once

#include "engine/objects/Component.h"
#include "ui/PriceButton.h"

// The gallery's page of prices: a button for each way to pay, and for each reason why that isn't possible.
class PricesPage : public Component {
public:
    void OnStart() override;

private:
    void LetWait();

    Ref<PriceButton> coins, dearCoins, diamonds, dearDiamonds, money, ad, nextGift;

    FIELDS(coins, dearCoins, diamonds, dearDiamonds, money, ad, nextGift)
    COMPONENT(PricesPage, Component)
};
