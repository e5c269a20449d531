#pragma once

#include <string>
#include <vector>

#include "mine/data/MineUpgradeData.h"

// An upgrade that the mine shop sells again in later tiers, each time dearer and of more use.
struct MineUpgradeSeries {
    std::string ID;  // "Tap" is "Tap_2" in the second tier
    int firstTier = 1, lastTier = 1000;
    int everyTier = 1;                                 // 2 for every other one
    std::vector<Asset<MineUpgradeTypeData>> typeData;  // they take turns
    ExpLevelContent levelContent;                      // as if the first tier sold it
    double etuGrowth = 1;                              // how many times as much it does with each tier
    FIELDS(ID, firstTier, lastTier, everyTier, typeData, levelContent, etuGrowth)
};

// The rule by which the mine shop goes on after the tiers that are written down one by one.
struct MineUpgradeTiers {
    int tierCount = 0;
    int upgradesInFirstTier = 0;  // that must be bought to leave it
    int moreInEachTier = 0;
    double priceGrowth = 1;                // how many times as much everything costs with each tier
    std::vector<double> priceMultipliers;  // from level to level, for each tier; the last one goes on
    std::vector<MineUpgradeSeries> series;
    FIELDS(tierCount, upgradesInFirstTier, moreInEachTier, priceGrowth, priceMultipliers, series)

    std::vector<MineUpgradeData> Upgrades() const;
    // How many upgrades must have been bought to leave a tier.
    int RequiredUpgrades(int tier) const;
};
