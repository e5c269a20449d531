#include "core/DataControl.h"

#include "core/SaveS.h"
#include "core/SharedSaveData.h"
#include "foundation/Unbuilt.h"
#include "ui/StatsData.h"

std::shared_ptr<SharedSaveData> DataControl::SharedSave() {
    return SaveS::GetFile<SharedSaveData>("SharedData", SaveFolder::Default);
}

const StatsData& DataControl::StatsData() {
    UNBUILT;
    static const ::StatsData data;
    return data;
}
