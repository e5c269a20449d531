// What waits in the pit.

#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"
#include "mine/MineLevelMilestone.h"

const std::vector<MineLevelMilestone>& Kaivos::Milestones() {
    UNBUILT;
    static const std::vector<MineLevelMilestone> none;
    return none;
}

std::optional<MineLevelMilestone> Kaivos::GetMilestoneForLevel(int) {
    UNBUILT;
    return {};
}

std::vector<MineLevelMilestone> Kaivos::UnclaimedMilestoneRewards() {
    UNBUILT;
    return {};
}

bool Kaivos::AnyUnclaimedReward() {
    return !UnclaimedMilestoneRewards().empty();
}

int Kaivos::MaxCurrentMineshaftRewardLevel() const {
    UNBUILT;
    return 1;
}

void Kaivos::SaveMineshaftCoinRewardCPS() {
    UNBUILT;
}
