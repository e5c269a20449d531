#include "core/SaveSettings.h"

#include "engine/data/Asset.h"

const SaveSettings& SaveSettings::Instance() {
    static const SaveSettings& settings = *LoadAsset<SaveSettings>("SaveSystem/SaveSettings");
    return settings;
}
