#include "core/save/ISaveFile.h"

DEFINE_RECORD(ISaveFile)
