#include "office/Toimisto.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Toimisto)
