#include "shop/OstotController.h"

#include "foundation/FormatExtensions.h"
#include "foundation/Unbuilt.h"
#include "shop/Osto.h"

void OstotController::Init() {
    UNBUILT;
}

const ProductData* OstotController::GetProductData(const std::string&) {
    UNBUILT;
    return nullptr;
}

std::string OstotController::PriceText(const OstoOikea& osto) {
    const ProductData* product = GetProductData(osto.sku);
    return product ? product->localizedPriceString : FormatWithDecimalPlaces(osto.defPriceF, 2);
}

void OstotController::Purchase(const std::string&) {
    UNBUILT;
}
