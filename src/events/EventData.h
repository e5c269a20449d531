#pragma once

#include "events/ChestLevelData.h"
#include "foundation/Unbuilt.h"
#include "progression/chests/ChestType.h"
#include "ui/ClipCollection.h"

class MapTileset;
struct TasksData;

// What one event has in place of the main game's own.
struct EventData {
    UNBUILT;
    AClip mainMusic;
    Asset<MapTileset> tileset;
    Asset<TasksData> mainTasks;
    // What is in its chests.
    Asset<ChestLevelData> commonChestLevelData, uncommonChestLevelData;
    FIELDS(mainMusic, tileset, mainTasks, commonChestLevelData, uncommonChestLevelData)

    const ChestLevelData& GetChestLevelDataByType(ChestType type) const {
        return type == ChestType::iron ? *uncommonChestLevelData : *commonChestLevelData;
    }
};
