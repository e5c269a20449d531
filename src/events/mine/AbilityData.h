#pragma once

#include <string>
#include <vector>

#include "events/mine/AbilityType.h"
#include "progression/cards/CardType.h"

// What an ability does in an event, and for how long.
struct AbilityData {
    AbilityType type = AbilityType::multiOreChance;
    CardType linkedCardType = CardType::tapDmgBoost;  // it opens with a level of that card
    int cardLevelNeeded = 1;
    bool isImmediate = false;  // done at once, rather than over some time
    float duration = 0;        // in seconds,
    float cooldown = 0;        // and until it can be called again
    float defaultValue = 1;
    float boostedValue = 1;  // while it works; of those that are done at once, how many the player gets
    float probability = 1;   // of an ore that it has brought
    std::string customSfx;   // if it begins with a sound of its own
    FIELDS(type, linkedCardType, cardLevelNeeded, isImmediate, duration, cooldown, defaultValue, boostedValue,
           probability, customSfx)

    bool IsUnlocked() const;
};

struct AbilitiesData {
    std::vector<AbilityData> abilities;
    FIELDS(abilities)

    const AbilityData& GetAbility(AbilityType type) const;
};
