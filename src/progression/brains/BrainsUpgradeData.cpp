#include "progression/brains/BrainsUpgradeData.h"

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "foundation/lists/Lists.h"

bool BrainsUpgradeData::IsClaimed() const {
    return Contains(DataControl::Inventory().BrainsUpgrades(), this);
}

bool BrainsUpgradeData::CanAfford() const {
    return CanPay(DataControl::Inventory().GalaxyBrains(), brainsNeeded);
}

bool GalaxyMilestoneData::IsReached() const {
    return DataControl::PC().MineLevel() >= avauslevel;
}
