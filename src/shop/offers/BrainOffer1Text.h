#pragma once

#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"

class Text;

// In the parcel with galaxy brains: what these would do for the player's profits, with the brains that he has.
class BrainOffer1Text : public Component {
public:
    void OnStart() override;

private:
    void RefreshProfitBoostText();

    Ref<Text> offerProfitBoostText;
    FIELDS(offerProfitBoostText)

    BigDouble brainsAmount;
    COMPONENT(BrainOffer1Text, Component)
};
