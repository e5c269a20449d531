#include "core/inventory/RewardHolderRandom.h"

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/texts/FormatExtensions.h"
#include "progression/cards/CardsData.h"

// -- one of several --

BigDouble RewardHolderRandom::ArvoPalkinto() const {
    const BigDouble drawn = arvottavaRange.RandomValue();
    return IsCoins() ? UpgradeControl::Instance()->CPS() * drawn : drawn;
}

const RewardHolderRandom* ArvoSatunnaisuuksienMukaan(const std::vector<RewardHolderRandom>& rewards) {
    if (rewards.empty()) {
        Log::Error("Can't get random from empty RewardHolderRandom[]!");
        return nullptr;
    }
    float left = Random::Range(0.0f, 1.0f);
    for (const RewardHolderRandom& reward : rewards) {
        left -= reward.todennakoisyys;
        if (left < 0) return &reward;
    }
    return &rewards.front();
}

// -- one that is left open --

RewardHolder::RewardHolder(const RewardHolderRandomValittava& open)
    : RewardHolder(open.tyyppi, open.GetAmount(), open.alatyyppi) {
    if (open.IsRandomCard()) alatyyppi = DataControl::CardsData().GetRandomCardIDFromUnlocked(open.kortinRarity);
    if (open.IsRandomPowerup()) alatyyppi = static_cast<int>(GetRandom(DataControl::PowerupsData().Timed())->type);
    if (open.IsIncome()) maara *= UpgradeControl::Instance()->CPS();
}

bool RewardHolderRandomValittava::ShowSubtype() const {
    return !IsRandomCard() && !IsRandomPowerup();
}

std::string RewardHolderRandomValittava::AmountStr() const {
    const std::string most = Format(maara.max);
    return maara.mode == MinMaxRandomState::scalar ? most : Format(maara.min) + "-" + most;
}

std::string RewardHolderRandomValittava::PalkintoMuotoiluHuomioiErikoistapaukset() const {
    if (IsRandomCard()) return fmt::format("{} Random {} card", AmountStr(), EnumName(kortinRarity));
    if (IsIncome()) return fmt::format("CPS * {} coins", AmountStr());
    if (IsRandomPowerup()) return AmountStr() + " Random powerup";
    return FullFormat();
}
