#include "office/games/AutopeliCustomIkkuna.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(AutopeliCustomIkkuna)
