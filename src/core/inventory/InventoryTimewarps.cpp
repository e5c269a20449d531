// Time warps, kept or used.

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"

std::vector<int>& Inventory::Timewarps() const {
    return DataControl::SharedSave()->timewarps;
}

void Inventory::AddTimeWarp(int, int, bool) {
    UNBUILT;
}

void Inventory::UseTimeWarp(const TimewarpData&) {
    UNBUILT;
}
