#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/save/ISaveFile.h"
#include "events/mine/AbilityType.h"
#include "foundation/time/Timer.h"

// An ability that works, or cools down after that.
struct Ability {
    AbilityType type;
    std::shared_ptr<Timer> timer;
};

// The one of that type among those that work, or among those that cool down; null if it isn't there.
const Ability* FindAbility(const std::vector<Ability>& abilities, AbilityType type);

struct AbilitySaveData {
    AbilityType type = AbilityType::multiOreChance;
    double timeLeft = 0;
    FIELDS(type, timeLeft)
};

// What an event's player has called: the file "Abilities".
class AbilitiesSaveData : public ISaveFile {
public:
    std::vector<AbilitySaveData> activeAbilities, cooldownAbilities;
    std::map<std::string, int> FreePurchases;
    int earthquakeOresLeft = 0;
    FIELDS(activeAbilities, cooldownAbilities, FreePurchases, earthquakeOresLeft)
    RECORD(AbilitiesSaveData, ISaveFile)
};
