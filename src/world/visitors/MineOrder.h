#pragma once

#include <string>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "world/visitors/SideTaskData.h"

struct OreData;

ENUM(MineOrderType, MineSpecificOre, MineAnyOres)

// What a customer wants from the mine, how soon, and what he pays for it. It is made to fit the miners: they bring most
// orders in time by themselves, and for a hard one the player must lend a hand.
struct MineOrder {
    RewardHolder reward;
    MineOrderType type = MineOrderType::MineAnyOres;
    MineOrderDifficulty difficulty = MineOrderDifficulty::Easy;
    int orderScore = 0, requiredScore = 0;  // ores
    float startTime = 0;                    // the seconds that there are for it
    const OreData* SpecificOre = nullptr;   // if only one kind will do

    static MineOrder GenerateOrder();

    bool IsCompleted() const { return orderScore >= requiredScore; }
    Asset<Sprite> GetMissionSprite() const;
    // "minerals", or the ore's name.
    std::string GetMissionTargetName() const;
};
