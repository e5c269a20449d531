#include "office/contracts/ContractsData.h"

#include <algorithm>

#include "foundation/lists/Lists.h"
#include "shop/analytics/Analytics.h"

const std::vector<ContractData>& ContractsData::RekryContractit() const {
    return Analytics::GetRemoteConfigsValue("rekry") == "nopeat_rekryt" ? rekryContractitB : rekryContractitA;
}

const ContractDifficultyData& ContractsData::Difficulty(ContractDifficulty difficulty) const {
    const auto found = std::ranges::find(difficultyt, difficulty, &ContractDifficultyData::difficulty);
    return found == difficultyt.end() ? DefaultOf<ContractDifficultyData>() : *found;
}

const RewardHolder* ContractsData::LvlPalkinto(int lvl) const {
    return ContainsIndex(levelrewardit, lvl) ? &levelrewardit[lvl].palkinto : nullptr;
}

int ContractsData::KerroksienMaaraLevelilla(int lvl) const {
    return RewardsUpTo(lvl, RewardType::toimistokerros);
}

int ContractsData::ContractSlottienMaaraLevelilla(int lvl) const {
    return contractSlottejaAlussa + RewardsUpTo(lvl, RewardType::contractSlot);
}

int ContractsData::SeuraavanSlotinLevel(int omaLevel) const {
    for (int lvl = std::max(omaLevel + 1, 0); const RewardHolder* reward = LvlPalkinto(lvl); ++lvl) {
        if (reward->tyyppi == RewardType::contractSlot) return lvl;
    }
    return -1;
}

int ContractsData::RewardsUpTo(int lvl, RewardType type) const {
    int count = 0;
    for (int i = 0; i <= lvl && ContainsIndex(levelrewardit, i); ++i) count += levelrewardit[i].palkinto.tyyppi == type;
    return count;
}
