#pragma once

#include <map>
#include <memory>
#include <vector>

#include "engine/objects/Event.h"
#include "mine/BossesData.h"
#include "mine/MultioreResult.h"

class LevelContentCapKaivos;
class LevelContent;
class MineShopUpgrade;
class MineValues;
struct MineShopData;

// The mine of the planet that is played.
class Kaivos {
public:
    Kaivos();
    ~Kaivos();

    void Init();
    // Opens what comes with a level, if that hasn't happened yet.
    void CheckUnlocks(int level);
    void SaveData();
    // Goes on with the work for as long as the player was away.
    MultioreResult PassTimeAndGetOfflineMoney(double seconds, double adBoostTimePassed, double autobuyTimePassed,
                                              bool usedTimewarp);
    // In an event, gold that lies there to be collected.
    void SpawnGoldObjs(int gold);

    // Whether it has too few flames for its level, so that nothing is learnt there.
    bool IsFrozen() const;
    // Whether a boss is still to be beaten on this level.
    bool IsBossLevelActive() const;
    // Whether one stands before the mine right now.
    bool IsBossSpawned() const;
    void DespawnBoss();
    const ::MineShopData& MineShopData() const;
    bool IsMaxLevel() const;
    // Whether all its ores are special ones: of the current level, or of any.
    bool IsSpecialLevel() const;
    bool IsSpecialLevel(int ofLevel) const;
    bool IsLevelOnPreviousPlanet(int ofLevel) const;
    bool ProfitPowerupPaalla() const;
    bool TapFrenzyActive = false;
    std::map<int, BossLevelData> bossLevelsAtCurrentPlanet;

    std::unique_ptr<MineValues> mineValues;
    std::vector<std::shared_ptr<MineShopUpgrade>> mineUpgrades;
    std::shared_ptr<LevelContent> tierLvl;

    Event<int> OnLevelsUp;                         // with the number of levels gained
    std::shared_ptr<LevelContentCapKaivos> level;  // none until the mine has started
};
