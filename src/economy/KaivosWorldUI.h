#pragma once

#include "foundation/Unbuilt.h"

// What the street shows of the ore that is mined: its name, its value and how much is left of it.
class KaivosWorldUI {
public:
    static void SetBossUI(bool /*isBossLevel*/, bool /*isBossSpawned*/) { UNBUILT; }
};
