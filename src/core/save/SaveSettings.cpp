#include "core/save/SaveSettings.h"

#include "engine/data/Asset.h"

namespace {
const DataFile<SaveSettings> saveSettings("SaveSystem/SaveSettings");
}

const SaveSettings& SaveSettings::Instance() {
    static const SaveSettings& settings = *saveSettings;
    return settings;
}
