#include "events/mine/ChestLevelData.h"

#include <algorithm>

#include "foundation/RandomPicks.h"

int ChestRareCardReward::GetRandomAmount() const {
    return defaultAmount + (BoolFromChance(extraCardChance) ? 1 : 0);
}

const ChestLevelReward& ChestLevelData::GetRewardDataOfLevel(int lvl) const {
    auto row = std::ranges::find_if(rewards, [&](const auto& row) { return row.toLvl >= lvl; });
    return row == rewards.end() ? rewards.at(rewards.size() - 1) : *row;
}
