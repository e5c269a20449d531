#pragma once

#include "economy/PowerupTyyppi.h"
#include "foundation/Unbuilt.h"

struct OreData;

// Sends cars, buyers, balloons and drones through the street.
class Spawner {
public:
    static void Init() { UNBUILT; }
    static void InitAdCycleResetTimer() { UNBUILT; }
    static void SaveData() { UNBUILT; }

    // Some levels of the mine have a power-up of their own.
    static void CheckPredeterminedPowerups(int /*startLevel*/, int /*endLevel*/) { UNBUILT; }
    static void SpawnPowerupPallo(PowerupTyyppi /*tyyppi*/) { UNBUILT; }
    static void SpawnRahaauto() { UNBUILT; }
    // Somebody who offers a boost.
    static void SpawnBoostGuy(bool /*force*/) { UNBUILT; }
    // The buyer, who orders ores; and the one that he has waited for long enough by now, if there is any.
    static void SpawnOstaja() { UNBUILT; }
    static const OreData* OreThatBuyerWaitsFor() {
        UNBUILT;
        return nullptr;
    }
};
