#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/FormatType.h"
#include "foundation/texts/LocalizedString.h"
#include "mine/data/AutominerName.h"
#include "progression/cards/CardType.h"

struct AutominerinHahmoSetup;
struct RarityAlias;

// What a card is: what it improves, how it looks, and what it says of itself.
struct CardData {
    Asset<Sprite> icon;
    LocalizedString name, description, shortDescription;
    LocalizedString lockedText{"card locked"};  // in place of the description while it can't be found yet
    FormatType format = FormatType::Number;     // how its effect is written
    Rarity rarity = Rarity::common;
    CardType type = CardType::tapDmgBoost;
    AutominerName autominer = AutominerName::pickyTim;  // whom it helps, if it is a miner's
    FIELDS(icon, name, description, shortDescription, lockedText, format, rarity, type, autominer)

    // What it does, in words; that of a miner's card names him.
    std::string Description() const;
    // The small picture on a miner's card that tells what it does for him; other cards have none.
    Asset<Sprite> GetExtraIcon() const;
    const ::RarityAlias& RarityAlias() const;

    bool IsMinerCard() const { return type == CardType::minerSpeedBoost || type == CardType::minerDmgMultiplier; }
    const AutominerinHahmoSetup& AutominerSetup() const;
    // The miner's place in the mine shop's list; -1 if he doesn't work here.
    int HahmoInd() const;
    // The first tier of the mine shop that sells him.
    int AutominerUnlockTier() const;
};

// A card that the player can find again and again, in chests above all. The first one works at once; further ones, and
// elixir, raise it to higher levels, on which it does more.
struct Card {
    CardData data;
    int ID = 0;                           // by which saves know it: it never changes
    int unlockLevel = 0;                  // of an event's mine, from which on it can be found
    int unlockPlanet = 1;                 // of the main game, from which on it can be found
    std::vector<float> boostMultipliers;  // what it does on each level; the first number is never used
    bool disabled = false;                // nobody sees it, and no chest holds it
    FIELDS(data, ID, unlockLevel, unlockPlanet, boostMultipliers, disabled)

    int CardCount() const;
    bool IsOwned() const { return CardCount() > 0; }

    // 0 until the player has found it.
    int Level() const;
    // Beyond the last one there is nothing to pay for.
    bool HasNextLevel() const;
    // The highest that the player's copies are enough for.
    int MaxLevelOfCardCount() const;
    // What the next level takes beside copies. Only ask if there is one.
    int ElixirCost() const;
    bool CanLevelUp() const;
    // The copies are there, the elixir isn't.
    bool MissingCardCurrency() const;

    // What it does on a level, as players read it: "x1.5".
    std::string EffectText(int level) const;

    // Whether it can be found by now.
    bool IsUnlocked() const;
    // When that will be: "Planet 3".
    std::string GetUnlockText() const;
};
