#pragma once

#include <optional>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "economy/boosts/BoostTyyppiData.h"
#include "economy/powerups/PowerupTyyppi.h"
#include "shop/ads/BriefcaseAdData.h"

// The boost guy, who walks past and offers a boost for an advertisement.
struct BoostGuyData {
    ProgressPoint unlockPoint;
    MinMax firstSpawnTime;  // seconds until the first one of a visit
    AdLimit limits;
    std::vector<BoostTyyppiData> boosts;
    FIELDS(unlockPoint, firstSpawnTime, limits, boosts)

    // Null if there is none of that kind.
    const BoostTyyppiData* Boost(BoostTyyppi type) const;
};

// For how many minutes upgrades buy themselves: the free gift of each planet, and for each advertisement.
struct AutobuyRewardData {
    struct PlanetReward {
        int toPlanet = 0;  // up to this planet
        int freeMinutesOfAutobuy = 0, adMinutesOfAutobuy = 0;
        FIELDS(toPlanet, freeMinutesOfAutobuy, adMinutesOfAutobuy)
    };
    std::vector<PlanetReward> autobuyPlanetRewards;
    FIELDS(autobuyPlanetRewards)

    RewardHolder GetRewardByPlanet(int planet, bool isFree) const;
    RewardHolder GetRewardByHighestPlanetReached(bool isFree) const;
};

// The advertisements of the mine shop: one gives levels of an upgrade that the player can't pay, another lets upgrades
// buy themselves for a while.
struct MineShopAdData {
    int autobuyAdAmountPerCycle = 4;
    AutobuyRewardData autobuyRewardData;
    bool useMineUpgradeAd = true;
    ProgressPoint unlockPoint;
    float maxValueInHours = 8;    // the levels cost at most what the mine earns in that time
    float timeLimitSeconds = 10;  // nothing is offered to who can pay by himself so soon
    AdLimit limits;
    FIELDS(autobuyAdAmountPerCycle, autobuyRewardData, useMineUpgradeAd, unlockPoint, maxValueInHours, timeLimitSeconds,
           limits)

    int MaxAmountPerCycle() const { return limits.TotalAmountPerCycle(); }
    // To the log: what is offered now, and when the next one comes.
    void LogMineUpgradeAdState() const;
};

// Balloons that ask for an advertisement, and then last longer.
struct PowerupAdData {
    struct PowerupAdDuration {
        PowerupTyyppi type = PowerupTyyppi::touchboost;
        float initialTime = 0;  // in seconds
        FIELDS(type, initialTime)
    };
    float freeDurationMultiplier = 1;
    std::vector<PowerupAdDuration> adDurations;
    bool tutorialIsAlwaysFree = true;   // the first one of its kind never asks
    int adsNeededForFreePowerups = 12;  // who has watched so many in a day has the others free
    std::vector<float> adProbabilities{
        0};  // of the first balloon of the day, the second …; the last holds for all others
    FIELDS(freeDurationMultiplier, adDurations, tutorialIsAlwaysFree, adsNeededForFreePowerups, adProbabilities)

    float GetInitialDuration(PowerupTyyppi type) const;
};

// How often advertisements are offered, and what they pay. What is missing isn't offered at all.
struct AdData {
    std::optional<BriefcaseAdData> briefcaseData;
    std::optional<BoostGuyData> boostGuyData;
    std::optional<MineShopAdData> mineShopData;
    std::optional<PowerupAdData> powerupData;
    int x2AdBoostBaseTimeMinutes = 120;
    FIELDS(briefcaseData, boostGuyData, mineShopData, powerupData, x2AdBoostBaseTimeMinutes)

    // Null for players from the days before balloons asked for advertisements.
    const PowerupAdData* PowerupData() const;
};
