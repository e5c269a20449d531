#pragma once

#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"

// What a rank of the season pass brings: something for everybody, and something for those who have the premium pass.
struct VipPassReward {
    RewardHolder reward;
    FIELDS(reward)
};
struct VipPassFreeReward : VipPassReward {};
struct VipPassPremiumReward : VipPassReward {};

struct VipPassRankData {
    VipPassFreeReward freeReward;
    VipPassPremiumReward premiumReward;
    int rankXpNeeded = 30;  // from this rank to the next
    FIELDS(freeReward, premiumReward, rankXpNeeded)
};

// The ranks of a season, from the first.
struct VipPassRanksData {
    std::string ID;  // saves tell by it which ranks theirs were
    std::vector<VipPassRankData> ranks;
    FIELDS(ID, ranks)
};

// The levels beyond the last rank, which all bring the same.
struct VipPassBonusRewardData {
    int extraLevels = 0;
    float levelXp = 0;
    RewardHolder reward;
    FIELDS(extraLevels, levelXp, reward)
};

// The numbers of the season pass.
struct VipPassData {
    int extraRanksOnPremiumPurchase = 10;
    int rankDiamondPricePer10Xp = 10;
    VipPassBonusRewardData bonusReward;
    Asset<VipPassRanksData> ranksData;        // of each new season
    Asset<VipPassRanksData> legacyRanksData;  // of seasons that were saved without their ranks
    FIELDS(extraRanksOnPremiumPurchase, rankDiamondPricePer10Xp, bonusReward, ranksData, legacyRanksData)
};
