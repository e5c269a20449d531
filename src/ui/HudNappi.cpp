#include "ui/HudNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "progression/UnlockPoints.h"
#include "tasks/tutorial/TutorialControl.h"

DEFINE_COMPONENT(HudNappi)

void HudNappi::Init() {
    if (PeliControl::IsEvent && !inEvents) return;
    TutorialControl::Instance()->OnLocksRefreshed.Add(this, &HudNappi::Refresh);
    Refresh();
}

void HudNappi::Refresh() {
    nappi->SetActive(avaaja == HudNappiAvaaja::firstTask
                         ? TutorialControl::OnkoSuoritettuKohta(TutorialStep::firstTask)
                         : DataControl::UnlockPoints().achievementsJaOrebook.IsUnlocked());
}
