#pragma once

#include <optional>

#include "engine/data/Fields.h"
#include "foundation/numbers/MinMax.h"
#include "shop/ads/AdType.h"

// How often the player is offered one kind of advertisement. The counting begins anew each day: first come those at the
// normal pace, then slower ones, and the last of them may pay more.
struct AdLimit {
    MinMax spawnInterval, slowerSpawnInterval;  // seconds until the next offer
    int normalAmountPerCycle = 0, slowerAmountPerCycle = 0, slowWithRewardMultiplierPerCycle = 0;
    // The same for players without advertisements.
    int noAdsNormalAmountPerCyle = 0, noAdsSlowerAmountPerCyle = 0, noAdsSlowWithRewardMultiplierPerCycle = 0;
    float slowRewardsMultiplier = 1;
    FIELDS(spawnInterval, slowerSpawnInterval, normalAmountPerCycle, slowerAmountPerCycle,
           slowWithRewardMultiplierPerCycle, noAdsNormalAmountPerCyle, noAdsSlowerAmountPerCyle,
           noAdsSlowWithRewardMultiplierPerCycle, slowRewardsMultiplier)

    // None if the player has watched all that there are. At the normal pace, the first one of a visit may have a time
    // of its own.
    std::optional<float> SecondsUntilNext(AdType type, std::optional<float> firstOfVisit = {}) const;

    int NormalAmountPerCycle() const;
    // Of all that come slower, also those that pay more.
    int SlowerAmountPerCycle() const;
    int SlowWithRewardMultiplierPerCycle() const;
    int TotalAmountPerCycle() const { return NormalAmountPerCycle() + SlowerAmountPerCycle(); }
};
