#include "events/mine/ChestLevelData.h"

#include "foundation/Lists.h"
#include "foundation/RandomPicks.h"

int ChestRareCardReward::GetRandomAmount() const {
    return defaultAmount + (BoolFromChance(extraCardChance) ? 1 : 0);
}

const ChestLevelReward& ChestLevelData::GetRewardDataOfLevel(int lvl) const {
    return RowFor(rewards, &ChestLevelReward::toLvl, lvl);
}
