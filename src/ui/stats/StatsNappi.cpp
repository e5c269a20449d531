#include "ui/stats/StatsNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UnlockPoints.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(StatsNappi)

void StatsNappi::Init() {
    if (PeliControl::IsEvent) return;
    DataControl::Kaivos().OnLevelsUp.Add(this, &StatsNappi::CheckIfUnlocked);
    CheckIfUnlocked();
}

void StatsNappi::CheckIfUnlocked() {
    nappi->SetActive(DataControl::UnlockPoints().achievementsJaOrebook.IsUnlocked());
}
