#pragma once

#include "foundation/Unbuilt.h"

// The season pass: rewards for ranks that quests bring.
class VipPassControl {
public:
    static void OnVipPassUnlock() { UNBUILT; }
    static void AddRankXp(int /*xp*/) { UNBUILT; }
};
