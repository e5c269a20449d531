#include "office/looks/LooksCatalogue.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LooksCatalogue)
