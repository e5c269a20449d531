#include "shop/offers/EndlessOfferUI.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "foundation/time/Countdown.h"
#include "shop/offers/EndlessOfferUIObj.h"
#include "shop/offers/EndlessOffersControl.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(EndlessOfferUI)

void EndlessOfferUI::Open(const std::shared_ptr<const EndlessOffer>& offer) {
    UIControl::Instance()->OpenCustomWindowBySetup(offer->data.uiPrefab, offer);
}

void EndlessOfferUI::ApplySetup(const std::shared_ptr<const EndlessOffer>& newOffer) {
    offer = newOffer;
    titleText->SetText(offer->data.titleName.Value());
    timeLeftText->Follow(offer->timer);
    SpawnUIObjs();
    EndlessOffersControl& control = *EndlessOffersControl::Instance();
    control.OnOffersClaim.Add(this, &EndlessOfferUI::RefreshUIObjs);
    control.OnActiveOffersChange.Add(this, &EndlessOfferUI::OnActiveOffersChange);
    RefreshUIObjs();
}

void EndlessOfferUI::SpawnUIObjs() {
    using enum ArrowDirection;
    constexpr ArrowDirection way[] = {right, down, left, down};
    const auto& steps = offer->data.offers;
    for (std::size_t i = 0; i < steps.size(); ++i) {
        uiObjs.push_back(uiObjPrefab.Make(uiObjParent));
        uiObjs[i]->Init(steps[i], *this, i + 1 == steps.size() ? none : way[i % 4], static_cast<int>(i));
        // Every other row runs from right to left.
        if (i % 4 == 3) uiObjs[i - 1]->Object().SetSiblingIndex(static_cast<int>(i));
    }
}

void EndlessOfferUI::RefreshUIObjs() {
    for (const Ref<EndlessOfferUIObj>& step : uiObjs) step->RefreshState(offer->offersClaimed);
    const std::size_t next = std::clamp(offer->offersClaimed, 0, static_cast<int>(uiObjs.size()) - 1);
    scrollRect->SnapTo(uiObjs[next]->Object(), 0.4f);
}

void EndlessOfferUI::OnActiveOffersChange() {
    if (EndlessOffersControl::Instance()->FirstOffer() != offer) RemoveWindow();
}
