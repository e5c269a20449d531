#include "office/looks/LooksNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "tasks/tutorial/TutorialControl.h"

DEFINE_COMPONENT(LooksNappi)

void LooksNappi::OnStart() {
    CallLater(&LooksNappi::Refresh, 0.5f, 1);
}

void LooksNappi::Refresh() {
    if (!DataControl::PC().Inited()) return;
    nappi->SetActive(!PeliControl::IsEvent && TutorialControl::OnkoSuoritettuKohta(TutorialStep::firstTask));
}
