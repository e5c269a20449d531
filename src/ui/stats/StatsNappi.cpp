#include "ui/stats/StatsNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UnlockPoints.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "ui/stats/Achievements.h"

DEFINE_COMPONENT(StatsNappi)

void StatsNappi::OnStart() {
    CallLater(&StatsNappi::Refresh, 0.5f, 1);
}

void StatsNappi::Refresh() {
    if (!DataControl::PC().Inited()) return;
    const bool isOpen = !PeliControl::IsEvent && DataControl::UnlockPoints().achievementsJaOrebook.IsUnlocked();
    nappi->SetActive(isOpen);
    if (!isOpen) return;
    const int claimable = Achievements::UnclaimedCount();
    badge->SetActive(claimable > 0);
    maara->SetText(MuotoileLuku(claimable));
}
