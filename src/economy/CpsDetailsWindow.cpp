#include "economy/CpsDetailsWindow.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/CoinsPerSUI.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "progression/cards/CardsData.h"

DEFINE_COMPONENT(CpsDetailsWindow)

void CpsDetailsWindow::Init() {
    CustomWindow::Init();
    minerCriticalObjs->SetActive(std::ranges::any_of(DataControl::CardsData().cards, [](const Card& card) {
        return card.data.type == CardType::minerCriticalChance;
    }));
    UpgradeControl::Instance()->OnCPSChange.Add(this, &CpsDetailsWindow::Refresh);
    Refresh();
}

void CpsDetailsWindow::Refresh() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const Kaivos& mine = DataControl::Kaivos();
    const auto percent = [](double share) { return FormatPercentage(share) + "%"; };
    cpsText->SetText(CoinsPerSUI::Written(upgrades.CalculateCPS()));
    autominerDamage->SetText(Format(mine.mineValues->MinerDamageTotal) + "/s");
    tapDamage->SetText(Format(PeliControl::IsEvent ? mine.GetPickaxeDamage() : mine.GetTapDamage()));
    tapDamageCriticalChance->SetText(percent(mine.mineValues->TapCriticalChance));
    tapDamageCriticalChance->Object().Parent()->SetActive(!PeliControl::IsEvent);
    minerCriticalChance->SetText(percent(upgrades.minerCriticalChance));
    brainsObjs->SetActive(DataControl::Inventory().GalaxyBrains() > 0 || DataControl::PC().CanChangeGalaxy());
    brainsProfit->SetText(Format(upgrades.brainsKerroin, FormatType::MultiplierPercentageAddition, {}, true));
}
