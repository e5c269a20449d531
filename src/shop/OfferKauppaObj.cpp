#include "shop/OfferKauppaObj.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(OfferKauppaObj)
