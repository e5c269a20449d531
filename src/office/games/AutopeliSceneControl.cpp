#include "office/games/AutopeliSceneControl.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(AutopeliSceneControl)
