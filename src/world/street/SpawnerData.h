#pragma once

#include "engine/data/Asset.h"
#include "foundation/Unbuilt.h"
#include "world/street/PasserByData.h"
#include "world/street/PassingCarsData.h"
#include "world/street/SideTaskData.h"

// Who and what comes through the street. What is missing doesn't come.
struct SpawnerData {
    UNBUILT;  // the races of each planet
    Asset<PasserByData> passerByData;
    Asset<PassingCarsData> passingCarsData;
    Asset<SideTaskData> sideTaskData;
    FIELDS(passerByData, passingCarsData, sideTaskData)
};
