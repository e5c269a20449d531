#include "ui/stats/StatsNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UnlockPoints.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(StatsNappi)

void StatsNappi::OnStart() {
    CallLater(&StatsNappi::Refresh, 0.5f, 1);
}

void StatsNappi::Refresh() {
    if (!DataControl::PC().Inited()) return;
    nappi->SetActive(!PeliControl::IsEvent && DataControl::UnlockPoints().achievementsJaOrebook.IsUnlocked());
}
