#include "core/inventory/RewardHolder.h"

#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "foundation/FormatExtensions.h"

std::optional<RewardAlias> RewardHolderBase::GetRewardAlias() const {
    return Inventory::HaeRewardAlias(tyyppi, alatyyppi);
}

std::optional<RewardAlias> RewardHolderDefaultGame::GetRewardAlias() const {
    return Inventory::HaeRewardAlias(tyyppi, alatyyppi, true);
}

std::string RewardHolderBase::AmountStr() const {
    return Format(GetAmount());
}

std::string RewardHolderBase::FullFormat() const {
    UNBUILT;
    return ShortFormat();
}

std::string RewardHolderBase::ShortFormat() const {
    UNBUILT;
    return AmountStr();
}

// -- what it is --

bool RewardHolderBase::UseSubtype() const {
    switch (tyyppi) {
        case RewardType::chest:
        case RewardType::explosives:
        case RewardType::powerup:
        case RewardType::timeWarp:
        case RewardType::kortti:
        case RewardType::randomRarityCard:
        case RewardType::bux:
        case RewardType::pickaxe:
            return ShowSubtype();
        default:
            return false;
    }
}

bool RewardHolderBase::IsNonInventoryTimeWarp() const {
    UNBUILT;
    return false;
}

bool RewardHolderBase::YleisUINotAllowed() const {
    return tyyppi == RewardType::chest || IsPowerup() || IsNonInventoryTimeWarp();
}

// -- for developers --

std::string RewardHolderBase::ToString() const {
    return fmt::format("Reward: {}, maara: {}, alatyyppi: {}", EnumName(tyyppi), AmountStr(), alatyyppi);
}

std::string RewardHolderBase::ToStringWithType() const {
    return fmt::format("Reward: {}, alatyyppi: {}", EnumName(tyyppi), alatyyppi);
}

// -- merging and copying --

void RewardHolderBase::Merge(const RewardHolder& other) {
    if (!CanMerge(other)) {
        Log::Warning("Yritettiin mergeta eri tyypin rewardeja!");
        return;
    }
    SetAmount(GetAmount() + other.maara);
}

RewardHolder RewardHolderBase::DeepCopy() const {
    return {tyyppi, GetAmount(), alatyyppi};
}

void TryMerge(const RewardHolder& reward, std::vector<RewardHolder>& rewards) {
    auto same = std::ranges::find_if(rewards, [&](const RewardHolder& known) { return known.CanMerge(reward); });
    if (same == rewards.end())
        rewards.push_back(reward);
    else
        same->Merge(reward);
}

std::vector<RewardHolder> MergeSameRewards(const std::vector<RewardHolder>& rewards) {
    std::vector<RewardHolder> merged;
    for (const RewardHolder& reward : rewards) TryMerge(reward, merged);
    return merged;
}

// -- rewards without an amount --

BigDouble RewardTypeHolder::GetAmount() const {
    Log::Error("This RewardHolder is not used to hold amount");
    return 0;
}

void RewardTypeHolder::SetAmount(const BigDouble&) {
    Log::Error("This RewardHolder is not used to hold amount");
}
