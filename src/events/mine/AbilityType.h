#pragma once

#include "engine/data/Enum.h"

// What the player of an event can call for a while.
ENUM(AbilityType, multiOreChance, minerSpeed, freeMineshopPurchases, pickaxeLoadSpeed, goldDroneSwarm, earthquake,
     randomMinerDmg, megaDrill, explosivePickaxes)
