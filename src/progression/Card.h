#pragma once

#include <vector>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/LocalizedString.h"
#include "foundation/NumberArraySO.h"
#include "foundation/Unbuilt.h"
#include "mine/data/AutominerName.h"
#include "progression/CardType.h"

// What a card is: what it improves, and how it looks.
struct CardData {
    UNBUILT;
    LocalizedString name;
    Asset<Sprite> icon;
    Rarity rarity = Rarity::common;
    CardType type = CardType::tapDmgBoost;
    AutominerName autominer = AutominerName::pickyTim;  // whom it helps, if it is a miner's
    FIELDS(name, icon, rarity, type, autominer)

    // That miner's place in the mine shop's list.
    int HahmoInd() const;
    // What it does, in words.
    static std::string Description() {
        UNBUILT;
        return {};
    }
};

// A card that the player can find, again and again, and then raise to higher levels.
struct Card {
    UNBUILT;
    Asset<CardData> data;
    int ID = 0;                            // by which saves know it
    int unlockLevel = 0;                   // of an event's mine, from which on it can be found
    Asset<FloatArraySO> boostMultipliers;  // what it does on each level
    FIELDS(data, ID, unlockLevel, boostMultipliers)

    // 0 until the player has found it.
    int Level() const;
    int CardCount() const;
    bool IsOwned() const { return CardCount() > 0; }
    // Whether chests may hold it by now.
    static bool IsUnlocked() {
        UNBUILT;
        return false;
    }
    // What the next level takes: so many more of the same card, and star power.
    static int CardsNeeded() {
        UNBUILT;
        return 0;
    }
    static int ElixirCost() {
        UNBUILT;
        return 0;
    }
    static bool CanLevelUp() {
        UNBUILT;
        return false;
    }
};

// All cards there are.
struct CardsData {
    UNBUILT;
    std::vector<Card> cards;
    FIELDS(cards)

    // None for one that there isn't.
    const Card* GetCardByID(int ID) const;
    // -1 if none of that rarity can be found yet.
    static int GetRandomCardIDFromUnlocked(Rarity /*rarity*/) {
        UNBUILT;
        return -1;
    }
    // The one that makes a miner faster; none if he has none.
    const Card* GetLinkedMinerCard(AutominerName miner) const;
    // In an event, those that can be found from a level of its mine on.
    std::vector<const Card*> CardsUnlockedAtLevel(int level) const;
};
