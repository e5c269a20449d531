#pragma once

#include "foundation/Unbuilt.h"

// Sends cars, buyers, balloons and drones through the street.
class Spawner {
public:
    static void Init() { UNBUILT; }
    static void InitAdCycleResetTimer() { UNBUILT; }
    static void SaveData() { UNBUILT; }
};
