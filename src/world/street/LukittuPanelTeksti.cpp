#include "world/street/LukittuPanelTeksti.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Localization.h"
#include "progression/UnlockPoints.h"

DEFINE_COMPONENT(LukittuPanelTeksti)

void LukittuPanelTeksti::OnStart() {
    const UnlockPoints& points = DataControl::UnlockPoints();
    // The headquarters is a ruin for a while yet when it can be visited.
    const bool isOffice = type == LockedPanelType::OfficeView;
    const ProgressPoint& point = isOffice ? points.officeView : points.parkingLot;
    unlockedteksti->SetText(Localization::FromKey(isOffice ? "headquarters viewing" : "unlocked at") + " " +
                            point.UnlockedStr());
}
