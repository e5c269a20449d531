#pragma once

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/numbers/Geometry.h"
#include "foundation/Unbuilt.h"

// A gold bar that lies in an event's mine, for the player to collect.
class GoldBarWorldObj {
public:
    static void Spawn(int gold, Vector2 /*position*/) {
        UNBUILT;
        DataControl::Inventory().AddGold(gold);
    }
};
