#include "ui/FirstTaskNappi.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "tasks/tutorial/TutorialControl.h"

DEFINE_COMPONENT(FirstTaskNappi)

void FirstTaskNappi::Init() {
    if (PeliControl::IsEvent && !inEvents) return;
    Refresh();
    CallLater(&FirstTaskNappi::Refresh, 0.5f, 0.5f);
}

void FirstTaskNappi::Refresh() {
    nappi->SetActive(TutorialControl::OnkoSuoritettuKohta(TutorialStep::firstTask));
}
