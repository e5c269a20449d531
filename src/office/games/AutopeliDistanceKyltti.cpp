#include "office/games/AutopeliDistanceKyltti.h"

#include "engine/data/Define.h"
#include "engine/render/TextLabel.h"

DEFINE_COMPONENT(AutopeliDistanceKyltti)
