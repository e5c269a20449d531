#include "shop/offerwall/OfferwallNote.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "shop/offerwall/TownOfferwall.h"

DEFINE_COMPONENT(OfferwallNote)

void OfferwallNote::OnCreate() {
    wall = World::Find<TownOfferwall>();
    if (wall) wall->onPaid.Add(this, &OfferwallNote::Refresh);
    lookButton->onClick.Add(this, &OfferwallNote::OnLookClicked);
    pay->SetText(fmt::format("<sprite=1> {}", diamonds));
}

void OfferwallNote::Refresh() {
    const bool hasPaid = TownOfferwall::HasPaidToday(ad.Name());
    lookButton->SetInteractable(!hasPaid);
    for (const Ref<GameObject>& object : openObjs) object->SetActive(!hasPaid);
    for (const Ref<GameObject>& object : paidObjs) object->SetActive(hasPaid);
}

void OfferwallNote::OnLookClicked() {
    wall->Play(ad, diamonds);
}
