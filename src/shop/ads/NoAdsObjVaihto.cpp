#include "shop/ads/NoAdsObjVaihto.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "shop/ads/AdManager.h"

DEFINE_COMPONENT(NoAdsObjVaihto)

void NoAdsObjVaihto::OnEnable() {
    DataControl::Inventory().NoAdsPurchased.Add(this, &NoAdsObjVaihto::Refresh);
    Refresh();
}

void NoAdsObjVaihto::Refresh() {
    const bool noAds = AdManager::NoAds();
    adsObjt->SetActive(!noAds);
    noAdsObjt->SetActive(noAds);
}
