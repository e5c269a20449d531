#include "shop/ads/NoAdsBanner.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "shop/ShopData.h"
#include "shop/ads/AdManager.h"
#include "shop/offers/OfferKauppaObj.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(NoAdsBanner)

namespace {

constexpr float SIZE_OF_CARD = 0.635f;

const OstoOikeaOffer* NoAdsOffer() {
    return ShopData::HaeOikeaOffer("remove_ads_qurx");
}

}  // namespace

void NoAdsBanner::OnEnable() {
    if (AdManager::NoAds() || !NoAdsOffer()) return Hide();
    DataControl::Inventory().NoAdsPurchased.Add(this, &NoAdsBanner::Hide);
}

void NoAdsBanner::OnClicked() {
    const Template<CustomWindow> card(NoAdsOffer()->shopUIObj.Name());
    Ref<CustomWindow> window = UIControl::Instance()->OpenCustomWindow(card);
    if (!window) return;
    window->Object().SetScale(SIZE_OF_CARD);
    static_cast<OfferKauppaObj&>(*window).Init(true, false);
}
