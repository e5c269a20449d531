#pragma once

#include <memory>
#include <vector>

#include "foundation/Unbuilt.h"

class Quest;

// The season pass: rewards for ranks that quests bring.
class VipPassControl {
public:
    static void OnVipPassUnlock() { UNBUILT; }
    // With the quests, which belong to it.
    static void SaveData(const std::vector<std::shared_ptr<Quest>>& /*quests*/) { UNBUILT; }
    static void AddRankXp(int /*xp*/) { UNBUILT; }
};
