#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "core/inventory/RewardHolder.h"
#include "progression/chests/ChestType.h"

struct ChestData;

// What the player's cards have added to a chest.
struct ChestCardEffects {
    bool diamondsCardUsed = false;
    BigDouble diamondsFromCard;
    bool coinsCardUsed = false;
    BigDouble coinsFromCard;
    FIELDS(diamondsCardUsed, diamondsFromCard, coinsCardUsed, coinsFromCard)
};

// A chest that the player has won, and opens reward by reward. What is in it is settled when he wins it, and stays so
// however often the game is closed before he has taken it all.
struct Chest {
    static constexpr const char* WAITING_FILE = "AvaamattomatChestit";  // all that he hasn't emptied yet

    ChestType type = ChestType::wooden;
    std::vector<RewardHolder> rewards;  // in the order in which they come out
    ChestCardEffects cardEffects;
    int claimedRewards = 0;  // so many are out already
    bool skipLine = false;   // it opens before the others
    FIELDS(type, rewards, cardEffects, claimedRewards, skipLine)

    // For saves.
    Chest() = default;
    // Draws the cards that are still open, leaves out what can't be given, and adds what the player's cards bring.
    Chest(const std::vector<RewardHolder>& given, ChestType type, bool mergeSameRewardTypes = true);

    // A damaged save, or one of a newer version, may hold anything.
    void LeaveOutWhatIsUnknown();
    bool IsOpeningStarted() const { return claimedRewards > 0; }
    // Whether it came with a new building over the mine.
    bool IsTierChest() const;
    const ChestData& GetAlias() const;
    // For developers.
    std::string ToString() const;
};

// How rare a thing is, for its colours: an explosive, a card or a kind of bux. All others are common.
Rarity HaeRarity(const RewardHolderBase& reward);
// Whether it is counted in minutes: of income, or of autobuy.
bool IsTime(const RewardHolderBase& reward);
