#pragma once

#include <optional>
#include <vector>

#include "foundation/Unbuilt.h"
#include "progression/Chest.h"

// Fills chests, and brings the next one that waits to the screen.
class ChestGenerator {
public:
    // None if nothing could be found for it. Those without rewards are owed: they get theirs when chests can be opened.
    static std::optional<Chest> GenerateChestByType(ChestType type) {
        UNBUILT;
        return Chest{type};
    }
    // What an event's mine gives on a level.
    static Chest GetEventChestByLevel(ChestType type, int /*level*/) {
        UNBUILT;
        return Chest{type};
    }
    static Chest GetChestWithRewards(const std::vector<RewardHolder>& rewards, ChestType chestType,
                                     bool mergeSameRwrdTypes = true) {
        UNBUILT;
        return {chestType, mergeSameRwrdTypes ? MergeSameRewards(rewards) : rewards};
    }
    static void OpenAvailableLootbox() { UNBUILT; }
    // Until they can, they wait in the inventory, and nothing else waits for them.
    static bool CanChestsBeOpened() {
        UNBUILT;
        return false;
    }
};
