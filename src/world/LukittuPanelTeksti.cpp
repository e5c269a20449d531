#include "world/LukittuPanelTeksti.h"

#include "core/DataControl.h"
#include "economy/UnlockPoints.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/Localization.h"

DEFINE_COMPONENT(LukittuPanelTeksti)

void LukittuPanelTeksti::OnStart() {
    const UnlockPoints& points = DataControl::UnlockPoints();
    const ProgressPoint& point = type == LockedPanelType::ParkingLot ? points.parkingLot : points.officeView;
    unlockedteksti->SetText(Localization::FromKey("unlocked at") + " " + point.UnlockedStr());
}
