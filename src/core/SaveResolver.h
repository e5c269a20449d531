#pragma once

#include "foundation/Unbuilt.h"

// Brings saves of earlier versions to today's form, each step once.
class SaveResolver {
public:
    static void CheckAndResolveOldSaveFiles() { UNBUILT; }
    static void ResolveDefFileSharedData() { UNBUILT; }
    static void ResolveTimewarps() { UNBUILT; }
    static void ResolveProgress() { UNBUILT; }
    static void ResolveOldPurchaseSaveData() { UNBUILT; }
    static void ResolveLanguage() { UNBUILT; }
    static void ResolveMineshaftSaveFile() { UNBUILT; }
    static void ResolveGalaxyChests() { UNBUILT; }
    static void ResolveBrainsSpent() { UNBUILT; }
    static void ResolveMainTasksV4() { UNBUILT; }
    // Who began before balloons asked for advertisements is never asked.
    static bool PowerupAdsDisabled() {
        UNBUILT;
        return false;
    }
    static void ResolveCards(bool /*playingFirstTime*/) { UNBUILT; }
};
