#pragma once

#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"
#include "foundation/Unbuilt.h"

class OfferKauppaObj;

// Something that is sold for real money.
struct OstoOikeaOffer {
    UNBUILT;
    float defPriceF = 0;    // in US dollars
    std::string valueText;  // how much more it is worth: "X3"
    Template<OfferKauppaObj> shopUIObj;  // its card in the shop
    std::vector<RewardHolder> rewards;
};

// A chest that the shop sells for diamonds.
struct OstoLootbox {
    UNBUILT;
    std::string Name;
    RewardHolder purchasePrice;
    std::vector<RewardHolder> rewards;  // the chest
};

// All that the shop sells.
struct ShopData {
    static const std::vector<OstoOikeaOffer>& RealOffers() {
        UNBUILT;
        static const std::vector<OstoOikeaOffer> offers{{.rewards = {{RewardType::diamonds, 100}}}};
        return offers;
    }
    // Null if there is no such offer.
    static const OstoOikeaOffer* HaeOikeaOffer(const std::string& /*sku*/) {
        UNBUILT;
        return nullptr;
    }
};
