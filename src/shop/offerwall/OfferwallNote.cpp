#include "shop/offerwall/OfferwallNote.h"

#include "engine/objects/World.h"
#include "foundation/texts/Localization.h"
#include "shop/offerwall/TownOfferwall.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(OfferwallNote)

void OfferwallNote::OnCreate() {
    wall = World::Find<TownOfferwall>();
    if (wall) wall->onPaid.Add(this, &OfferwallNote::Refresh);
    lookButton->onClick.Add(this, &OfferwallNote::OnLookClicked);
}

void OfferwallNote::Refresh() {
    const bool hasPaid = TownOfferwall::HasPaidToday(ad.Name());
    lookButton->SetReady(!hasPaid);
    if (hasPaid) {
        lookButton->AskNothing(Localization::FromKey("offerwall paid"));
    } else {
        lookButton->AskAd(fmt::format("<sprite=1>{}", diamonds));
    }
}

void OfferwallNote::OnLookClicked() {
    wall->Play(ad, diamonds);
}
