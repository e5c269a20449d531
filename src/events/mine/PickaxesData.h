#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/render/Sprite.h"
#include "events/mine/PickaxeType.h"
#include "foundation/texts/LocalizedString.h"

// A kind of pickaxe.
struct PickaxeData {
    PickaxeType type = PickaxeType::common;
    LocalizedString displayName;
    Asset<Sprite> mainImage;
    int startDurability = 20;  // the taps it lasts
    float damageMultiplier = 1;
    FIELDS(type, displayName, mainImage, startDurability, damageMultiplier)

    int InventoryCount() const;
};

// Pickaxes that the mine shop sells for coins, once.
struct PickaxeCoinPurchase {
    BigDouble price;
    int pickaxes = 0;
    FIELDS(price, pickaxes)
};

// What the shop gives besides, after so many purchases since the last such gift.
struct PickaxeMilestone {
    int coinPurchasesNeeded = 0;
    RewardHolder completionReward;
    FIELDS(coinPurchasesNeeded, completionReward)
};

// The pickaxes of all events: how long they last, and where new ones come from.
struct PickaxesData {
    std::vector<PickaxeData> pickaxeTypes;
    int initialPickaxes = 2;
    float pickaxeLoadInterval = 7200;                // seconds till the next one comes by itself,
    int pickaxeMaxLoadedCapacity = 5;                // up to so many
    std::vector<PickaxeCoinPurchase> coinPurchases;  // one after the other
    std::vector<PickaxeMilestone> milestones;
    FIELDS(pickaxeTypes, initialPickaxes, pickaxeLoadInterval, pickaxeMaxLoadedCapacity, coinPurchases, milestones)

    const PickaxeData* GetPickaxeByType(PickaxeType type) const;
};
