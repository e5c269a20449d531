#pragma once

#include "foundation/Unbuilt.h"
#include "progression/ChestType.h"

// The building over the mine's mouth, which grows with its tiers.
class MineshaftBuildingController {
public:
    static void Init() { UNBUILT; }

    static void SetTierBuildingByLevel(int /*level*/) { UNBUILT; }
    static void SetTierBuildingByLevelWithDelay(int /*level*/, float /*delay*/) { UNBUILT; }
    // The player can have it raised, and has done so.
    static void SetTierLevelUpObjs() { UNBUILT; }
    static void OnTierUpgradeClaim() { UNBUILT; }
    // What a building of that level pays.
    static ChestType GetTierChestType(int tier) {
        if (tier <= 3) return ChestType::woodenTierUpgrade;
        return tier == 4 ? ChestType::ironTierUpgrade : ChestType::silverTierUpgrade;
    }
};
