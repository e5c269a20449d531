#include "progression/cards/CardsNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "tasks/tutorial/TutorialControl.h"

DEFINE_COMPONENT(CardsNappi)

void CardsNappi::OnStart() {
    CallLater(&CardsNappi::Refresh, 0.5f, 0.5f);
}

void CardsNappi::Refresh() {
    if (!DataControl::PC().Inited()) return;
    nappi->SetActive(TutorialControl::OnkoSuoritettuKohta(TutorialStep::firstTask));
}
