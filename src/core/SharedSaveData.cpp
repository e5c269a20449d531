#include "core/SharedSaveData.h"

#include "foundation/Guid.h"
#include "platform/Device.h"

DEFINE_RECORD(SharedSaveData)

SharedSaveData::SharedSaveData()
    : language(Language::English), useMetricSystem(Device::UsesMetric()), analyticsUserID(NewGuid()) {}
