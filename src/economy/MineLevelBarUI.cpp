#include "economy/MineLevelBarUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(MineLevelBarUI)
