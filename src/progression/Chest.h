#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"
#include "progression/ChestType.h"

// What the player's cards have added to a chest.
struct ChestCardEffects {
    bool diamondsCardUsed = false;
    BigDouble diamondsFromCard;
    bool coinsCardUsed = false;
    BigDouble coinsFromCard;
    FIELDS(diamondsCardUsed, diamondsFromCard, coinsCardUsed, coinsFromCard)
};

// A chest that the player has won, and opens reward by reward.
struct Chest {
    ChestType type = ChestType::wooden;
    std::vector<RewardHolder> rewards;  // in the order in which they come out
    ChestCardEffects cardEffects;
    int claimedRewards = 0;  // so many are out already
    bool skipLine = false;   // it opens before the others
    FIELDS(type, rewards, cardEffects, claimedRewards, skipLine)

    bool IsOpeningStarted() const { return claimedRewards > 0; }
    // Whether it came with a new building over the mine.
    bool IsTierChest() const {
        return type == ChestType::woodenTierUpgrade || type == ChestType::ironTierUpgrade ||
               type == ChestType::silverTierUpgrade;
    }
};
