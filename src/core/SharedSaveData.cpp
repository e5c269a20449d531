#include "core/SharedSaveData.h"

#include "foundation/Guid.h"
#include "foundation/Localization.h"
#include "platform/Device.h"

DEFINE_RECORD(SharedSaveData)

SharedSaveData::SharedSaveData()
    : language(Localization::GetSystemLanguageOrDefault()),
      useMetricSystem(Device::UsesMetric()),
      analyticsUserID(NewGuid()) {}
