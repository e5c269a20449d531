#include "shop/ads/NoAdsBanner.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/ads/AdManager.h"
#include "shop/offers/OfferKauppaObj.h"

DEFINE_COMPONENT(NoAdsBanner)

void NoAdsBanner::OnEnable() {
    if (AdManager::NoAds() || !ShopData::HaeOikeaOffer(OstotController::NO_ADS_SKU)) return Hide();
    DataControl::Inventory().NoAdsPurchased.Add(this, &NoAdsBanner::Hide);
}

void NoAdsBanner::OnClicked() {
    OfferKauppaObj::AvaaIkkuna({OstotController::NO_ADS_SKU});
}
