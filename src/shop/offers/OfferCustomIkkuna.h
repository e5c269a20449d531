#pragma once

#include "engine/routines/Routine.h"
#include "shop/offers/OfferKauppaObj.h"

// An offer as a parcel that is opened before the player's eyes: the lid rises, then its things pop up one by one.
class OfferCustomIkkuna : public OfferKauppaObj {
private:
    void SijoitaElementit() override;
    Routine<> Avaa();

    float ennenTavaroita = 0.3f, tavaroidenVali = 0.14f;  // in seconds
    FIELDS(ennenTavaroita, tavaroidenVali)
    COMPONENT(OfferCustomIkkuna, OfferKauppaObj)
};
