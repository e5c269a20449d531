#pragma once

#include <map>
#include <memory>

#include "core/inventory/RewardHolder.h"
#include "core/save/ISaveFile.h"

// A reward that lies in the pit.
struct MineshaftRewardSaveData {
    RewardHolder reward;
    BigDouble cps;  // the income in a second by which its coins were counted; 0 until they come within reach
    bool isHidden = false, isClaimed = false;
    FIELDS(reward, cps, isHidden, isClaimed)

    MineshaftRewardSaveData() = default;
    explicit MineshaftRewardSaveData(RewardHolder reward, const BigDouble& cps = 0)
        : reward(std::move(reward)), cps(cps) {}
    // Coins are worth so many seconds of income.
    void SaveCPS(const BigDouble& newCps);
};

// What lies in the planet's pit, and how much of it the player has taken.
class MineshaftSaveData : public ISaveFile {
public:
    static constexpr const char* FILE_NAME = "MineshaftData";

    int maxClaimedRewardLevel = 0;
    std::map<int, std::shared_ptr<MineshaftRewardSaveData>> currentPlanetRewards;  // by their levels
    int maxClaimedRewardLevelOnGalaxySwitch = 0;  // as it was when the player last left a galaxy
    FIELDS(maxClaimedRewardLevel, currentPlanetRewards, maxClaimedRewardLevelOnGalaxySwitch)
    RECORD(MineshaftSaveData, ISaveFile)

    // The next planet has a pit of its own.
    void ResetRewardsOnPrestige(bool isGalaxySwitch);
};
