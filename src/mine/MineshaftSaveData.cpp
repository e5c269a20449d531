#include "mine/MineshaftSaveData.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "mine/data/MineData.h"

DEFINE_RECORD(MineshaftSaveData)

void MineshaftRewardSaveData::SaveCPS(const BigDouble& newCps) {
    constexpr double fewestCoins = 100;
    cps = newCps;
    if (!reward.IsCoins()) return;
    const BigDouble coins = cps * DataControl::MineData().mineshaftCoinsRewardCPS.RandomValue();
    reward.maara = coins < fewestCoins ? fewestCoins : coins;
}

void MineshaftSaveData::ResetRewardsOnPrestige(bool isGalaxySwitch) {
    if (isGalaxySwitch) maxClaimedRewardLevelOnGalaxySwitch = maxClaimedRewardLevel;
    maxClaimedRewardLevel = 0;
    currentPlanetRewards.clear();
}
