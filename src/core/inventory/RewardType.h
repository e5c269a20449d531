#pragma once

#include "engine/data/Enum.h"

// What the player can be given.
ENUM(RewardType, none = -1, diamonds, coins, chest, explosives = 4, powerup = 6, timeWarp, liekkipoints, employee,
     kortti, randomRarityCard, toimistotuote = 50, bux = 60, rahasakki = 70, toimistokerros = 80, contractSlot = 85,
     toimistoXP = 90, powerPoint = 95, galaxyBrain = 100, nMinutesOfProfit = 105, nMinutesOfAutobuy = 110, noAds = 120,
     vipPassXp = 130, pickaxe = 200, elixir, gold, eventKey)
