#pragma once

#include "engine/data/Enum.h"

// What the player can be asked to do, and what the game reports that he did. Saves keep the numbers.
ENUM(TaskTyyppi, tapOre = 1, mineOres = 3, levelUpMine = 5, getArtifacts = 10, getRareArtifacts, getEpicArtifacts,
     getLegendaryArtifacts, reachTemperature = 30, getFlamesTotal, brainsEarnedTotal = 35, getBalloonsOrDrones = 40,
     getDrones, getBalloons, getSpecificPowerup, getPassersbyCoins = 51, getObjectsFromPassersby, recruitWorkers = 60,
     completeContracts, reachOfficeLevel, mineTiettyOre = 100, useExplosives = 110, destroyBlocksWithExplosives,
     upgradeKaivosUpgradeToLevel = 210, unlockTier = 230, earnCoins = 1000, spendDiamonds = 1005, totalDiamondsSpent,
     openChests = 1010, openChestsTotal, watchVideos = 1020, completeOrders = 1030, zizidUdUzivDistanceTotal = 1040,
     dailyLogins = 1050, starsCollected = 1060, sendConsultant = 1070, warpTime = 1080, purchaseIndustry = 2000,
     collectCards = 2900, collectUncommonCards, earnElixir = 3000, spendElixir, usePickaxe, reachKeys, prestige = 10000,
     galaxy = 12000, allCompleted = 999999)
