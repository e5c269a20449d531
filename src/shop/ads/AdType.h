#pragma once

#include "engine/data/Enum.h"

// What the player watches an advertisement for.
ENUM(AdType, eiPalkintoa, profitBoost, awayEarningsMultiplier, salkku, shopChest, zizidUdUzivSkip, contractSkip,
     pieniRajahdechest, rekryRefresh, dynamiteShop, tntShop, rajahdesetti, boostboy, fortuneWheel, mineshopUpgrade,
     autobuy, powerup, ladder)
