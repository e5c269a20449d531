#pragma once

#include <string>

#include "foundation/Unbuilt.h"

// The ability of an event that gives away levels of the mine's upgrades.
class AbilityFreePurchases {
public:
    static int FreePurchasesOfUpgradeLeft(const std::string& /*mineUpgradeID*/) {
        UNBUILT;
        return 0;
    }
    static void OnFreePurchaseConsumed(const std::string& /*mineUpgradeID*/, int /*count*/) { UNBUILT; }
};
