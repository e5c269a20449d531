#pragma once

#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"

class CustomWindow;

// What one cell of the fortune wheel pays, and how often.
struct FortuneWheelCellData {
    RewardHolder reward;
    float weight = 1;
    FIELDS(reward, weight)

    float Weight() const { return weight; }
    std::string ToString() const { return reward.FullFormat(); }
};

// A fortune wheel: the main game has one, and each event.
struct FortuneWheelData {
    std::vector<FortuneWheelCellData> cellData;  // eight, clockwise
    Template<CustomWindow> uiPrefab;
    float spinLoadInterval = 7200;  // seconds till another spin is there,
    int maxLoadedSpins = 5;         // up to so many
    FIELDS(cellData, uiPrefab, spinLoadInterval, maxLoadedSpins)
};
