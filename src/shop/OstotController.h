#pragma once

#include <string>

#include "foundation/Unbuilt.h"

// What the phone's store says of something that it sells.
struct ProductData {
    UNBUILT;
    std::string localizedPriceString;
};

// Sells for real money, through the phone's own store.
class OstotController {
public:
    static void Init() { UNBUILT; }
    // Null until the store has told.
    static const ProductData* GetProductData(const std::string& /*sku*/) {
        UNBUILT;
        return nullptr;
    }
    // Hands the player over to the store. What he pays for there is delivered by itself.
    static void Purchase(const std::string& /*sku*/) { UNBUILT; }
};
