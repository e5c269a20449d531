#include "progression/brains/GalaxyBrainCounter.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"

DEFINE_COMPONENT(GalaxyBrainCounter)

void GalaxyBrainCounter::Init() {
    DataControl::Inventory().OnGalaxyBrainsMuuttunut.Add(this, &GalaxyBrainCounter::RefreshBrainsCount);
    UpgradeControl::Instance()->OnBrainsMultiplierUpdated.Add(this, &GalaxyBrainCounter::RefreshBrainsKerroin);
    RefreshBrainsCount();
    RefreshBrainsKerroin();
}

void GalaxyBrainCounter::RefreshBrainsCount() {
    galaxyBrainsCount->SetText(Format(DataControl::Inventory().GalaxyBrains()));
}

void GalaxyBrainCounter::RefreshBrainsKerroin() {
    brainsProfit->SetText(UpgradeControl::Instance()->ProfitOfBrains(DataControl::Inventory().GalaxyBrains()));
}
