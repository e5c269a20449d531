#include "office/looks/CustomizationsShopUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(CustomizationsShopUI)
