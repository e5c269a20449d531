#include "office/games/MinigameControl.h"

#include "engine/data/Define.h"
#include "office/games/AutopeliManager.h"
#include "ui/CustomWindow.h"

DEFINE_COMPONENT(MinigameControl)
