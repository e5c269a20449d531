// Everything that the player is given comes through here.

#include "core/inventory/Inventory.h"
#include "progression/ChestGenerator.h"

void Inventory::AddReward(const RewardHolder& reward, float animKesto, float delay) {
    UNBUILT;
    if (reward.tyyppi == RewardType::coins) AddCoins(reward.maara, animKesto, delay);
    if (reward.tyyppi == RewardType::diamonds) AddDiamonds(reward.maara.ToInt(), animKesto, delay);
}

void Inventory::AddRewards(const std::vector<RewardHolder>& rewards, float animKesto, float delay) {
    for (const RewardHolder& reward : rewards) AddReward(reward, animKesto, delay);
}

void Inventory::PackAndAddRewards(const std::vector<RewardHolder>& rewards, ChestType chestType, float animKesto,
                                  float delay) {
    std::vector<RewardHolder> packed;
    for (const RewardHolder& reward : rewards) {
        if (reward.tyyppi == RewardType::chest)
            AddReward(reward, animKesto, delay);
        else
            packed.push_back(reward);
    }
    if (!packed.empty()) AddChest(ChestGenerator::GetChestWithRewards(packed, chestType));
}

void Inventory::PackRewardsInOrder(const std::vector<RewardHolder>& rewards, ChestType chestType) {
    AddChest(ChestGenerator::GetChestWithRewards(rewards, chestType, false));
}

const RewardAliasData* Inventory::HaeRewardAliasData(RewardType, bool) {
    UNBUILT;
    return nullptr;
}

std::optional<RewardAlias> Inventory::HaeRewardAlias(RewardType, int, bool) {
    UNBUILT;
    return {};
}

BigDouble Inventory::HaeInventoryMaara(RewardType tyyppi, int) const {
    UNBUILT;
    return tyyppi == RewardType::diamonds ? Diamonds() : Coins();
}

void Inventory::Consume(RewardType, const BigDouble&, int) {
    UNBUILT;
}
