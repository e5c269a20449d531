#include "progression/brains/BrainsUpgradeData.h"

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/inventory/Inventory.h"
#include "foundation/Lists.h"

bool BrainsUpgradeData::IsClaimed() const {
    return IndexOf(DataControl::Inventory().BrainsUpgrades(), this, -1) >= 0;
}

bool BrainsUpgradeData::CanAfford() const {
    return CanPay(DataControl::Inventory().GalaxyBrains(), brainsNeeded);
}
