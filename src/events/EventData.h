#pragma once

#include "engine/objects/PerRun.h"
#include "events/ChestLevelData.h"
#include "foundation/Unbuilt.h"
#include "progression/chests/ChestType.h"
#include "ui/ClipCollection.h"

class MapTileset;
struct AbilitiesData;
struct AdData;
struct CardsData;
struct MineData;
struct MineShopData;
struct OresData;
struct PowerupsData;
struct ShopData;
struct SpawnerData;
struct TasksData;

// What one event has in place of the main game's own. Where it names nothing, the main game's own is used.
struct EventData {
    UNBUILT;  // its names and pictures, rewards, ranks and fortune wheel
    std::string analyticsPrefix;  // what the names of its measurements begin with
    AClip mainMusic;
    Asset<MapTileset> tileset;
    Asset<AdData> adData, adDataB;
    Asset<MineShopData> mineShopData;
    Asset<MineData> mineData;
    Asset<CardsData> kortit;
    Asset<OresData> oret;
    Asset<TasksData> mainTasks;
    Asset<SpawnerData> spawnerData;
    Asset<PowerupsData> powerupsData;
    Asset<ShopData> shopData;
    // What only events have: each names them.
    Asset<ChestLevelData> commonChestLevelData, uncommonChestLevelData;
    Asset<AbilitiesData> abilities;
    FIELDS(analyticsPrefix, mainMusic, tileset, adData, adDataB, mineShopData, mineData, kortit, oret, mainTasks, spawnerData,
           powerupsData, shopData, commonChestLevelData, uncommonChestLevelData, abilities)

    const ChestLevelData& GetChestLevelDataByType(ChestType type) const {
        return type == ChestType::iron ? *uncommonChestLevelData : *commonChestLevelData;
    }

    // The data file of the event that is on. Tests and tools name one of their own.
    static inline PerRun<std::string> file{"events/event"};
};
