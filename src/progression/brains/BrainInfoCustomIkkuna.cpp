#include "progression/brains/BrainInfoCustomIkkuna.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/Kaivos.h"
#include "progression/space/AvaruusUI.h"

DEFINE_COMPONENT(BrainInfoCustomIkkuna)

void BrainInfoCustomIkkuna::Init() {
    CustomWindow::Init();
    DataControl::Inventory().OnGalaxyBrainsMuuttunut.Add(this, &BrainInfoCustomIkkuna::Refresh);
    DataControl::Kaivos().OnLevelsUp.Add(this, &BrainInfoCustomIkkuna::Refresh);
    Refresh();
}

// The space view closes this window.
void BrainInfoCustomIkkuna::OnGalaksiNappiPainettu() {
    AvaruusUI::AvaaSeuraavaGalaksi();
}

void BrainInfoCustomIkkuna::Refresh() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const BigDouble brains = DataControl::Inventory().GalaxyBrains();
    currentBrainsAmount->SetText(Format(brains));
    brainsProfitBoost->SetText(upgrades.ProfitOfBrains(brains));
    nextGalaxyBrainsAmount->SetText("+<sprite=4>" + Format(upgrades.GetTotalBrainsOfCurrentProgress()));
    const bool isGalaxyOpen = DataControl::PC().CanChangeGalaxy();
    nextGalaxyBrainsAmount->Object().Parent()->SetActive(isGalaxyOpen);
    galaxyLockedObjects->SetActive(!isGalaxyOpen);
}
