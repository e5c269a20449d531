#include "shop/offers/EndlessOfferButton.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "foundation/time/Countdown.h"
#include "shop/offers/EndlessOfferUI.h"
#include "shop/offers/EndlessOffersControl.h"

DEFINE_COMPONENT(EndlessOfferButton)

void EndlessOfferButton::Init() {
    if (PeliControl::IsEvent) return button->SetActive(false);
    EndlessOffersControl::Instance()->OnActiveOffersChange.Add(this, &EndlessOfferButton::CheckActiveOffersStatus);
    CheckActiveOffersStatus();
}

void EndlessOfferButton::CheckActiveOffersStatus() {
    const std::shared_ptr<const EndlessOffer> offer = EndlessOffersControl::Instance()->FirstOffer();
    button->SetActive(offer != nullptr);
    if (offer) timeLeftText->Follow(offer->timer);
}

void EndlessOfferButton::OpenCurrentOffer() {
    if (const std::shared_ptr<const EndlessOffer> offer = EndlessOffersControl::Instance()->FirstOffer())
        EndlessOfferUI::Open(offer);
}
