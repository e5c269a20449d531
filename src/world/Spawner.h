#pragma once

#include <memory>
#include <vector>

#include "economy/PowerupTyyppi.h"
#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

class IntervalTimer;
class IntervalTimerRandom;
class PowerupPallo;
struct OreData;
struct PowerupData;
enum class SpawnDirection;

// Sends cars, buyers, balloons and drones through the street. The mine calls it, and also runs where there is no
// street: then nothing comes.
class Spawner : public OnlyInScene<Spawner> {
public:
    static void Init();
    static void SaveData() { UNBUILT; }

    // -- balloons and drones --

    // A kind without an advertisement, or any that was drawn. None without a street.
    static Ref<PowerupPallo> SpawnPowerupPallo(PowerupTyyppi tyyppi);
    static Ref<PowerupPallo> SpawnPowerupPallo(PowerupTyyppi tyyppi, bool requireAd, SpawnDirection spawnsuunta);
    static Ref<PowerupPallo> SpawnPowerupPallo(const PowerupData* data, bool requireAd, SpawnDirection spawnsuunta,
                                               float customSpeed = -1);
    static void OnPalloPoistetaan(PowerupPallo& pallo);
    // In the air now.
    static const std::vector<Ref<PowerupPallo>>& SpawnatutBalloonit();
    // Some levels of the mine have a power-up of their own.
    static void CheckPredeterminedPowerups(int startLevel, int endLevel);
    // So many seconds of gold.
    static void StartGoldDroneSwarm(float duration);

    // -- the cycle of advertisements --

    static void InitAdCycleResetTimer();

    // -- who comes by --

    static void SpawnRahaauto() { UNBUILT; }
    // Somebody who offers a boost.
    static void SpawnBoostGuy(bool /*force*/) { UNBUILT; }
    // The buyer, who orders ores; and the one that he has waited for long enough by now, if there is any.
    static void SpawnOstaja() { UNBUILT; }
    static const OreData* OreThatBuyerWaitsFor() {
        UNBUILT;
        return nullptr;
    }

private:
    void StartTimers();
    void SpawnPowerupPalloAjallinen();
    void SpawnDrone();
    void SpawnGoldDrone();
    void OnDailyEvent();

    Ref<GameObject> powerupBalloonParent;
    FIELDS(powerupBalloonParent)

    std::vector<Ref<PowerupPallo>> spawnatutBalloonit;
    std::shared_ptr<IntervalTimerRandom> powerupKierrostimer, droneTimer;
    METHODS(SpawnPowerupPalloAjallinen, SpawnDrone)
    COMPONENT(Spawner, Component)
};
