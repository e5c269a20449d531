#include "shop/offerwall/OfferwallButton.h"

#include "engine/app/Log.h"
#include "shop/offers/OfferControl.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(OfferwallButton)

void OfferwallButton::Init() {
    wall = *Offerwall::current;
    openOfferwallButton->onClick.Add(this, &OfferwallButton::OnClicked);
    if (wall) {
        wall->onReady.Add(this, &OfferwallButton::Refresh);
        wall->onDismissed.Add(this, &OfferwallButton::OnDismissed);
        Request();
    }
    Refresh();
    if (!toggleOnFreeDiamondStateChange) return;
    OfferControl::Instance()->freeDiamonds.OnDailyFreeDiamondsAvailableChange.Add(this, &OfferwallButton::RefreshShown);
    RefreshShown();
}

void OfferwallButton::Refresh() {
    const bool isReady = wall && wall->IsReady();
    openOfferwallButton->SetReady(isReady);
    for (const Ref<GameObject>& object : loadingObjects) object->SetActive(!isReady);
}

void OfferwallButton::RefreshShown() {
    Object().SetActive(!ShopFreeDiamonds::CanClaim());
}

void OfferwallButton::OnDismissed() {
    Refresh();
    Request();
}

void OfferwallButton::Request() {
    Log::Info("Requesting offerwall");
    wall->Request();
}

void OfferwallButton::OnClicked() {
    if (wall->IsReady()) {
        wall->Show();
    } else {
        Log::Info("Offerwall content not ready");
        Request();
    }
}
