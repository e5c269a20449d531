#include "economy/BossTransitionUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(BossTransitionUI)
