#include "core/inventory/RewardHolder.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardAlias.h"
#include "core/inventory/TimewarpAliakset.h"
#include "engine/app/Log.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

namespace {

std::string KindName(RewardType tyyppi) {
    std::string name(EnumName(tyyppi));
    if (!name.empty()) name[0] = static_cast<char>(std::toupper(name[0]));
    return name;
}

std::string MinutesStr(const BigDouble& minutes) {
    return FormatTime(minutes.ToDouble() * 60);
}

// "30m", and "1h 30m".
std::string ProfitMinutesStr(const RewardHolderBase& reward, const std::string& unit) {
    return reward.GetAmount() < 60 ? reward.AmountStr() + unit : MinutesStr(reward.GetAmount());
}

// One of something that comes singly.
bool IsOnlyNamed(const RewardHolderBase& reward, const std::optional<RewardAlias>& alias) {
    return alias && alias->alaKaytaXMuotoiluaJosYksi && reward.GetAmount() == 1;
}

}  // namespace

std::optional<RewardAlias> RewardHolderBase::GetRewardAlias() const {
    return Inventory::HaeRewardAlias(tyyppi, alatyyppi);
}

std::optional<RewardAlias> RewardHolderDefaultGame::GetRewardAlias() const {
    return Inventory::HaeRewardAlias(tyyppi, alatyyppi, true);
}

std::string RewardHolderBase::AmountStr() const {
    return Format(GetAmount());
}

// -- as players read it --

std::string RewardHolderBase::FullFormat() const {
    const std::optional<RewardAlias> alias = GetRewardAlias();
    const std::string nimi = alias ? alias->nimi : UseSubtype() ? "INVALID ALATYYPPI!" : KindName(tyyppi);
    if (tyyppi == RewardType::nMinutesOfAutobuy)
        return ReplaceWith(Localization::FromKey("autobuy for x"), MinutesStr(GetAmount()));
    if (tyyppi == RewardType::nMinutesOfProfit)
        return ReplaceWith(Localization::FromKey("minutes of profit"), ProfitMinutesStr(*this, nimi));
    if (IsOnlyNamed(*this, alias)) return nimi;
    if (alias && !alias->nimiMaaralla.key.empty()) return ReplaceWith(alias->nimiMaaralla, AmountStr());
    const std::string prefix = alias && alias->alaKaytaXMuotoilua ? "" : "x";
    return prefix + AmountStr() + (alias && alias->alaKaytaValia ? "" : " ") + nimi;
}

std::string RewardHolderBase::ShortFormat() const {
    const std::optional<RewardAlias> alias = GetRewardAlias();
    const std::string nimi = alias ? alias->nimi : KindName(tyyppi);
    const bool onlyNamed = IsOnlyNamed(*this, alias);
    switch (tyyppi) {
        case RewardType::nMinutesOfAutobuy:
            return MinutesStr(GetAmount());
        case RewardType::nMinutesOfProfit:
            return ProfitMinutesStr(*this, nimi);
        case RewardType::timeWarp: {
            const std::string kesto = FormatTime(DataControl::TimewarpAliakset().HaeLahin(alatyyppi).timewarpAika);
            return onlyNamed ? kesto : "x" + AmountStr() + " " + kesto;
        }
        default:
            if (onlyNamed) return nimi;
            return (alias && alias->alaKaytaXMuotoilua ? "" : "x") + AmountStr();
    }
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
    return tyyppi == RewardType::timeWarp && !DataControl::TimewarpAliakset().HaeLahin(alatyyppi).inventoryItem;
}

bool RewardHolderBase::YleisUINotAllowed() const {
    return tyyppi == RewardType::chest || tyyppi == RewardType::noAds || IsPowerup() || IsNonInventoryTimeWarp();
}

// -- for developers --

std::string RewardHolderBase::ToString() const {
    return fmt::format("Reward: {}, maara: {}, alatyyppi: {}", EnumName(tyyppi), AmountStr(), alatyyppi);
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
