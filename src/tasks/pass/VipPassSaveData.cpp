#include "tasks/pass/VipPassSaveData.h"

#include "engine/data/Define.h"

DEFINE_RECORD(VipPassSaveData)
