#include "mine/MineLevelMilestone.h"

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "mine/data/MineData.h"
#include "mine/data/OresData.h"

std::optional<RewardHolder> MineLevelMilestone::ClaimReward() const {
    if (!rewardData) {
        Log::Error("Can't claim milestone reward. Milestone {} has no reward.", ToString());
        return {};
    }
    if (rewardData->isClaimed) {
        Log::Error("Can't claim milestone reward. Milestone {} reward has already been claimed.", ToString());
        return {};
    }
    rewardData->isClaimed = true;
    return rewardData->reward;
}

int MineLevelMilestone::OreUnlockInd() const {
    return DataControl::MineData().UnlockedOreIndex(level);
}

const OreData& MineLevelMilestone::OreUnlockResource() const {
    return DataControl::OresData().GetOreByIndex(OreType::normal, OreUnlockInd());
}

std::string MineLevelMilestone::ToString() const {
    return fmt::format("MineLevelMilestone: Level={}, UnlockNextOre={}, IsHidden={}, IsRewardClaimed={}, Reward={}",
                       level, unlockNextOre, isHidden, IsRewardClaimed(), rewardData ? Reward()->ToString() : "");
}
