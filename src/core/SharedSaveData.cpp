#include "core/SharedSaveData.h"

#include "events/GameEvent.h"
#include "foundation/names/Ids.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "platform/Device.h"

DEFINE_RECORD(SharedSaveData)

SharedSaveData::SharedSaveData()
    : language(Localization::GetSystemLanguageOrDefault()),
      useMetricSystem(Device::UsesMetric()),
      analyticsUserID(NewGuid()) {}
