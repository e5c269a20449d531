#include "core/inventory/InventorySaveData.h"

DEFINE_RECORD(InventorySaveData)
DEFINE_RECORD(ToimistoTiedosto)
DEFINE_RECORD(BrainsUpgradeSaveFile)
DEFINE_RECORD(GalaxyMilestoneTiedosto)
