#include "progression/brains/BrainsUpgradeData.h"

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/inventory/Inventory.h"
#include "foundation/Lists.h"

bool BrainsUpgradeData::IsClaimed() const {
    return Contains(DataControl::Inventory().BrainsUpgrades(), this);
}

bool BrainsUpgradeData::CanAfford() const {
    return CanPay(DataControl::Inventory().GalaxyBrains(), brainsNeeded);
}
