#pragma once

#include <optional>
#include <vector>

#include "progression/chests/Chest.h"

// Fills chests, and brings the next one that waits to the screen. What is in them goes by how far the player has come.
class ChestGenerator {
public:
    // None if nothing could be found for it.
    static std::optional<Chest> GenerateChestByType(ChestType type);
    // What an event's mine gives on a level.
    static Chest GetEventChestByLevel(ChestType type, int level);
    static Chest GetChestWithRewards(const std::vector<RewardHolder>& rewards, ChestType chestType,
                                     bool mergeSameRwrdTypes = true) {
        return {rewards, chestType, mergeSameRwrdTypes};
    }

    // The one that opens next: what was found in another chest, else what the player has begun, else the newest.
    static const Chest* NextChest();
    static void OpenAvailableLootbox();
    // Where there is no screen they can't: they wait in the inventory, and nothing else waits for them.
    static bool CanChestsBeOpened();
};
