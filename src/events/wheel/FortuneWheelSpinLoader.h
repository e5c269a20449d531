#pragma once

#include <memory>
#include <optional>

#include "core/ISaveFile.h"
#include "core/inventory/RewardHolder.h"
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
class FortuneWheelSpinLoader {
public:
    explicit FortuneWheelSpinLoader(const Ref<Entity>& owner);
    void SaveData() const;

    static const FortuneWheelData& WheelData();
    int LoadedSpins() const { return loadedSpins; }
    bool IsFreeSpinAvailable() const { return isFreeSpinAvailable; }
    bool HasSpinsLeft() const { return loadedSpins > 0 || isFreeSpinAvailable; }
    bool IsMaxCapacityReached() const { return loadedSpins >= WheelData().maxLoadedSpins; }
    // Till the next spin is there.
    double TimeLeft() const;
    Event<> OnSpinsChanged;

    void AddSpins(int spins);
    // Takes a spin, the free one first, and draws the cell that it wins. From now on that is owed.
    int Spin();
    // Pays what is owed, once, whoever asks: the window when the wheel stands still, or the next start.
    std::optional<RewardHolder> TakePrize();

private:
    void AddDailySpin();
    void AwardStarterRewards();
    void OnMineUpgradePurchase(const MineShopUpgrade& upgrade);
    void CheckTimerState();

    std::shared_ptr<IntervalTimer> timer;
    int loadedSpins = 0, totalTimesSpun = 0, owedCell = -1;
    bool isFreeSpinAvailable = false, hasAwardedStarterRewards = false;
};
