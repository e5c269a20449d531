#include "events/wheel/FortuneWheelSpinLoader.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_RECORD(FortuneWheelSaveData)

FortuneWheelSpinLoader::FortuneWheelSpinLoader(const Ref<Entity>&) {
    UNBUILT;
}

void FortuneWheelSpinLoader::SaveData() const {
    UNBUILT;
}

const FortuneWheelData& FortuneWheelSpinLoader::WheelData() {
    return DataControl::FortuneWheelData();
}
