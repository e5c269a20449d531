#include "tasks/cutscenes/Kohtaus.h"

#include "animation/Animaatio.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(Kohtaus)
