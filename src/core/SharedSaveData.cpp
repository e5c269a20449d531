#include "core/SharedSaveData.h"

#include "foundation/names/Ids.h"
#include "foundation/texts/Localization.h"
#include "platform/Device.h"
#include "events/GameEvent.h"

DEFINE_RECORD(SharedSaveData)

SharedSaveData::SharedSaveData()
    : language(Localization::GetSystemLanguageOrDefault()),
      useMetricSystem(Device::UsesMetric()),
      analyticsUserID(NewGuid()) {}
