#pragma once

#include <optional>
#include <vector>

#include "core/start/ChangeLogs.h"
#include "engine/data/Asset.h"
#include "office/games/MinigamesData.h"
#include "progression/UnlockPoints.h"
#include "shop/ads/AdData.h"
#include "tasks/BoardMemberData.h"
#include "tasks/TasksData.h"
#include "world/people/CharacterAlias.h"
#include "world/weather/Saatilat.h"

// Balance data and pictures that several rooms of the game use.
struct DataContainer {
    std::vector<Saatila> saatilat;  // sunny, partly cloudy, rainy, lightning, snowy

    Asset<UnlockPoints> unlockPoints;
    Asset<UnlockPoints> unlockPointsB;  // for the players of an experiment
    Asset<TasksData> mainTasks, mainTasksB;
    Asset<AdData> adData;
    Asset<AdData> adDataB;  // for those to whom the game's makers have sent it

    Asset<MinigamesData> minigames;

    std::vector<CharacterAlias> protesters;
    std::vector<Asset<Sprite>> mielenosoituskyltit;  // their signs
    std::vector<BoardMemberData> boardMembers;

    std::optional<ChangeLogData> latestChangeLog;

    FIELDS(saatilat, protesters, mielenosoituskyltit, boardMembers, unlockPoints, unlockPointsB, mainTasks, mainTasksB,
           adData, adDataB, minigames, latestChangeLog)
};
