#include "events/mine/ChestLevelData.h"

#include "foundation/lists/Lists.h"
#include "foundation/lists/RandomPicks.h"

int ChestRareCardReward::GetRandomAmount() const {
    return defaultAmount + (BoolFromChance(extraCardChance) ? 1 : 0);
}

const ChestLevelReward& ChestLevelData::GetRewardDataOfLevel(int lvl) const {
    return RowFor(rewards, &ChestLevelReward::toLvl, lvl);
}
