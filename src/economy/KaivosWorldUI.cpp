#include "economy/KaivosWorldUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(KaivosWorldUI)
