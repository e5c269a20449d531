#include "animation/KokoAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(KokoAnimaatio)
