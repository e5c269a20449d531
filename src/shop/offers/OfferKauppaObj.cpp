#include "shop/offers/OfferKauppaObj.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(OfferKauppaObj)
