#include "shop/offers/OfferCustomIkkuna.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/time/Countdown.h"
#include "shop/offers/OfferCustomElement.h"
#include "sound/MusicManager.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(OfferCustomIkkuna)

namespace {

// The things stand beside each other, and none is larger than this.
constexpr float ROOM = 564, LARGEST = 340;

}  // namespace

void OfferCustomIkkuna::SijoitaElementit() {
    const float room = ROOM / static_cast<float>(Elementit().size());
    float x = (room - ROOM) / 2;
    for (const Ref<OfferCustomElement>& thing : Elementit()) {
        RectTransform place = thing->Object().CopyRect();
        place.position.x = x;
        place.size *= std::min(room * 1.2f, LARGEST) / place.size.x;
        thing->Object().SetRect(place);
        thing->Object().SetActive(false);
        x += room;
    }
    StartRoutine(Avaa());
}

Routine<> OfferCustomIkkuna::Avaa() {
    co_await Seconds(ennenTavaroita);
    for (const Ref<OfferCustomElement>& thing : Elementit()) {
        thing->Object().SetActive(true);
        MusicManager::PlaySoundNow("Button3");
        co_await Seconds(tavaroidenVali);
    }
}
