#pragma once

#include <memory>
#include <optional>

#include "core/inventory/RewardHolder.h"
#include "core/save/ISaveFile.h"
#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "events/wheel/FortuneWheelData.h"

class Entity;
class IntervalTimer;
class MineShopUpgrade;

// The file "FortuneWheelSave": the main game's wheel has one, and the event's.
class FortuneWheelSaveData : public ISaveFile {
public:
    int loadedSpins = 0;
    double loaderTimeLeft = 0;
    bool isFreeSpinAvailable = false;
    int totalTimesSpun = 0;
    bool hasAwardedStarterRewards = false;
    int owedCell = -1;  // what the wheel has drawn, until it is paid
    FIELDS(loadedSpins, loaderTimeLeft, isFreeSpinAvailable, totalTimesSpun, hasAwardedStarterRewards, owedCell)
    RECORD(FortuneWheelSaveData, ISaveFile)
};

// The spins of the played game's fortune wheel, and their prizes. One spin a day is free; the others come with time,
// and each takes an advertisement.
//
// What the wheel has drawn is owed from that moment on, and saved with the spin that it took. The window pays it when
// the wheel stands still; if it never comes to that, the next start does.
class FortuneWheelSpinLoader {
public:
    // Its callbacks live as long as the owner.
    explicit FortuneWheelSpinLoader(const Ref<Entity>& owner);
    void SaveData() const;

    static const FortuneWheelData& WheelData();
    // Whether the player has come far enough. In an event it comes with the first miner he hires.
    bool IsUnlocked() const;

    int LoadedSpins() const { return loadedSpins; }
    bool IsFreeSpinAvailable() const { return isFreeSpinAvailable; }
    bool HasSpinsLeft() const { return loadedSpins > 0 || isFreeSpinAvailable; }
    bool IsMaxCapacityReached() const { return loadedSpins >= WheelData().maxLoadedSpins; }
    // Brings the next spin.
    const std::shared_ptr<IntervalTimer>& Timer() const { return timer; }
    Event<> OnSpinsChanged;

    void AddSpins(int spins);
    // Takes a spin, the free one first, and says which cell it wins. There must be one left.
    int Spin();
    // Pays what is owed, if anything is.
    void PayPrize();
    static void PlayWin();
    // What the wheel of an event owes, for the main game, which ends that event.
    static std::optional<RewardHolder> TakePrizeOfEvent();

private:
    void UseSpin();
    void AddDailySpin();
    void AwardStarterRewards();
    void OnMineUpgradePurchase(const MineShopUpgrade& upgrade);
    void CheckTimerState();

    std::shared_ptr<IntervalTimer> timer;
    int loadedSpins = 0, totalTimesSpun = 0, owedCell = -1;
    bool isFreeSpinAvailable = false, hasAwardedStarterRewards = false;
};
