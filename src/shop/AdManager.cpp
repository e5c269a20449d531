#include "shop/AdManager.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"

bool AdManager::NoAds() {
    return DataControl::SharedSave()->noAds;
}
