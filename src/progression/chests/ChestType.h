#pragma once

#include "engine/data/Enum.h"

// The kinds of chests. Saves keep the numbers.
ENUM(ChestType, wooden, iron, rare, epic, legendary, silver = 10, silverTierUpgrade, ironTierUpgrade, woodenTierUpgrade,
     golden, planet = 18, galaxy, rajahdePieni, rajahdePerus, offerChest = 23, cardChest, rareEvent, platinum,
     eventReward, eventLeaderboardReward, legendaryCard = 40, rareCardBox, smallCustomization = 60,
     bigCustomization = 62, dailyReward = 100, V4 = 200, V5)
