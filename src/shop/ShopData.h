#pragma once

#include <string>

#include "engine/data/Template.h"
#include "foundation/Unbuilt.h"

class OfferKauppaObj;

// Something that is sold for real money.
struct OstoOikeaOffer {
    UNBUILT;
    Template<OfferKauppaObj> shopUIObj;  // its card in the shop
};

// All that the shop sells.
struct ShopData {
    // Null if there is no such offer.
    static const OstoOikeaOffer* HaeOikeaOffer(const std::string& /*sku*/) {
        UNBUILT;
        return nullptr;
    }
};
