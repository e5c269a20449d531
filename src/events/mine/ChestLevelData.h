#pragma once

#include <vector>

#include "progression/chests/ChestRandomReward.h"

// The gold, and the cards, in a chest of an event.
struct ChestGoldReward {
    int amount = 0;
    FIELDS(amount)

    RewardHolder GetReward() const { return RewardHolder(RewardType::gold, amount); }
};
struct ChestCommonCardReward {
    int amount = 0;
    FIELDS(amount)
};
struct ChestRareCardReward {
    int defaultAmount = 0;
    float extraCardChance = 0;  // of one more
    FIELDS(defaultAmount, extraCardChance)

    int GetRandomAmount() const;
};

// What a chest of an event holds, up to a level of its mine.
struct ChestLevelReward : IPreviewWindowReward {
    int toLvl = 0;
    ChestElixirReward elixir;
    ChestGoldReward gold;
    ChestCommonCardReward commons;
    ChestRareCardReward rareCard;
    FIELDS(toLvl, elixir, gold, commons, rareCard)

    int TotalCards() const override { return commons.amount + rareCard.defaultAmount; }
    int Commons() const override { return commons.amount; }
    const ChestElixirReward& Elixir() const override { return elixir; }

protected:
    int CardsAtLeast(Rarity rarity) const override { return rarity == Rarity::rare ? rareCard.defaultAmount : 0; }
    int Gold() const override { return gold.amount; }
};

// What an event's chests of one kind hold. They grow with the levels of its mine.
struct ChestLevelData {
    std::vector<ChestLevelReward> rewards;
    FIELDS(rewards)

    const ChestLevelReward& GetRewardDataOfLevel(int lvl) const;
};
