#pragma once

#include "engine/data/Enum.h"

// What a card makes better.
ENUM(CardType, tapDmgBoost = 3, allMinersDmgMultiplier, minerCriticalChance, minerCriticalDmgBonus,
     allMinersDmgMultiplier2, oreMulticoinsMultiplier = 20, oreProfitMutliplier, oreWeakeningMultiplier,
     artifactChanceBoost = 24, reserveCoinsMultiplier = 30, reserveFlamesMultiplier, reserveTimeDeductionPercentage,
     multiOreChance = 40, goldChance, chestCoinsMultiplier = 50, chestDiamondChanceMultiplier, chestElixirMultiplier,
     mineshaftCoinsMultiplier = 55, powerupActivator = 60, droneDiamondMultiplier = 70, droneElixirAmountMultiplier,
     contractDuration = 80, recruitingDuration, consultantReward = 90, allIncomeX2 = 100, priceDecreaseX10, brainProfit,
     minerSpeedBoost = 200, minerDmgMultiplier)
