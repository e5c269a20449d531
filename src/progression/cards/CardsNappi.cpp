#include "progression/cards/CardsNappi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "economy/UnlockPoints.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(CardsNappi)

void CardsNappi::OnStart() {
    CallLater(&CardsNappi::Refresh, 0.5f, 0.5f);
}

void CardsNappi::Refresh() {
    if (!DataControl::PC().Inited()) return;
    nappi->SetActive(SaveS::HasKey("KorttiUIAvattu") || DataControl::UnlockPoints().map.IsUnlocked());
}
