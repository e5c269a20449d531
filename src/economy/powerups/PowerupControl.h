#pragma once

#include <memory>
#include <vector>

#include "economy/powerups/PowerupTyyppi.h"
#include "engine/objects/Event.h"
#include "foundation/objects/SingletonDestroy.h"
#include "progression/ProgressPoint.h"

class Timer;
struct PowerupData;

// A power-up at work.
struct Powerup {
    const PowerupData* data;
    std::shared_ptr<Timer> timer;
};

// The power-ups that run for a while, such as rush hour: starts and ends them, and draws what the next balloon or drone
// brings. Those that run end with the scene.
class PowerupControl : public SingletonDestroy<PowerupControl> {
public:
    static const PowerupData* HaeTyypinPowerudata(PowerupTyyppi type);

    // -- what runs --

    std::vector<Powerup> powerupsActive;  // each kind once
    // Lets one run for so many seconds, or for so much longer. A rainbow balloon starts all there are.
    void StartPowerup(const PowerupData& data, float duration);
    void StartRainbowBalloon();
    bool OnkoPowerupPaalla(PowerupTyyppi type) const { return GetActivePowerupByType(type) != nullptr; }
    const Powerup* GetActivePowerupByType(PowerupTyyppi type) const;

    Event<> OnMinerboostAloitettu, OnMinerboostLopetettu;
    Event<> OnDiscountboostAloitettu, OnDiscountboostLopetettu;
    Event<> OnAutotapAloitettu, OnAutotapLopetettu;
    Event<> OnProfitboostAloitettu, OnProfitboostLopetettu;

    // How much less everything costs while the sale runs, from 0 to 1.
    float discount = 0;
    // How fast the music of rush hour plays: skills speed it up.
    float HaeRushHourPitch() const;

    // -- what comes next --

    // A timed one, if possible neither at work nor in the air. None if there are none.
    const PowerupData* ArvoAjallinenPowerup(bool arvoEiPaallaOlevistaJosMahdollista) const;
    std::vector<PowerupTyyppi> AjallisetActiveOrSpawned() const;
    std::vector<PowerupTyyppi> AjallisetEiKaynnissa() const;
    const PowerupData* GetRandomDrone() const;
    // From where on drones fly past.
    static const ProgressPoint& DroneUnlockPoint();

    // -- advertisements for balloons --

    // Whether the next balloon of the day asks for one.
    static bool RollForAd(PowerupTyyppi type);
    // So many more today, and balloons ask no longer.
    static int AdsRemainingToInstantPowerups();
    static int PowerupBalloonsSpawnedToday();
    static void SetPowerupBalloonsSpawnedToday(int count);
    static int PowerupAdsWatchedToday();
    static void SetPowerupAdsWatchedToday(int count);
    static void OnDailyEvent();

private:
    void OnTimerFinish(PowerupTyyppi type);
    void Begin(PowerupTyyppi type);
    void End(PowerupTyyppi type);
    void AsetaDiscountboost(bool paalle);

    COMPONENT(PowerupControl, Component)
};
