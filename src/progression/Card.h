#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "foundation/LocalizedString.h"
#include "foundation/NumberArraySO.h"
#include "foundation/Unbuilt.h"
#include "mine/data/AutominerName.h"
#include "progression/CardType.h"

// What a card is: what it improves, and how it looks.
struct CardData {
    UNBUILT;
    LocalizedString name;
    CardType type = CardType::tapDmgBoost;
    AutominerName autominer = AutominerName::pickyTim;  // whom it helps, if it is a miner's
    FIELDS(name, type, autominer)

    // That miner's place in the mine shop's list.
    int HahmoInd() const;
};

// A card that the player can find, again and again, and then raise to higher levels.
struct Card {
    UNBUILT;
    Asset<CardData> data;
    int ID = 0;                            // by which saves know it
    Asset<FloatArraySO> boostMultipliers;  // what it does on each level
    FIELDS(data, ID, boostMultipliers)

    // 0 until the player has found it.
    int Level() const;
};

// All cards there are.
struct CardsData {
    UNBUILT;
    std::vector<Card> cards;
    FIELDS(cards)
};
