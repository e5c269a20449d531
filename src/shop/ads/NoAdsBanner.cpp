#include "shop/ads/NoAdsBanner.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/ads/AdManager.h"
#include "shop/offers/OfferKauppaObj.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(NoAdsBanner)

void NoAdsBanner::OnEnable() {
    const OstoOikeaOffer* offer = ShopData::HaeOikeaOffer(OstotController::NO_ADS_SKU);
    if (AdManager::NoAds() || !offer) return Hide();
    Get<PriceButton>()->AskMoney(OstotController::PriceText(*offer));
    DataControl::Inventory().NoAdsPurchased.Add(this, &NoAdsBanner::Hide);
}

void NoAdsBanner::OnClicked() {
    OfferKauppaObj::AvaaIkkuna(OstotController::NO_ADS_SKU);
}
