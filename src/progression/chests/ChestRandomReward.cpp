#include "progression/chests/ChestRandomReward.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Log.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/texts/FormatExtensions.h"

RewardHolder ChestElixirReward::GetReward() const {
    return {RewardType::elixir, std::min(std::floor(amount.RandomRealValue()), amount.max)};
}

int ChestRandomCardReward::GetRandomAmount() const {
    const float chance = amount - static_cast<float>(AtLeast());
    return AtLeast() + (chance > 0 && BoolFromChance(chance) ? 1 : 0);
}

std::string IPreviewWindowReward::GetRewardString(const RewardTypeHolder& type) const {
    if (type.tyyppi == RewardType::elixir) return Elixir().amount.GetRangeString();
    if (type.tyyppi == RewardType::gold) return Format(Gold());
    if (type.tyyppi != RewardType::kortti) {
        Log::Warning("Reward string of {} not declared!", EnumName(type.tyyppi));
        return {};
    }
    const auto rarity = static_cast<Rarity>(type.alatyyppi);
    return Format(rarity == Rarity::common ? TotalCards() : CardsAtLeast(rarity));
}
