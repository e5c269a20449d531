#include "core/ISaveFile.h"

DEFINE_RECORD(ISaveFile)
