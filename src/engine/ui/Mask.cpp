#include "engine/ui/Mask.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(RectMask)
DEFINE_COMPONENT(Mask)
