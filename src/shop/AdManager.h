#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "foundation/Unbuilt.h"
#include "shop/AdType.h"

// Shows advertisements that the player chose to watch, and pays for them.
class AdManager {
public:
    static void Init() { UNBUILT; }

    // A video is on the screen, or was when the app went to the background.
    static inline PerRun<bool> isAdPlaying;
    static inline PerRun<Event<AdType>> OnAdWatched;

    // Whether the player has bought a life without them.
    static bool NoAds();
    // Whether there is one to watch; who has bought that life gets the reward at once.
    static bool IsAdAvailable() {
        UNBUILT;
        return NoAds();
    }
    static inline Event<> OnAdAvailable;
    static void WatchAd(AdType) { UNBUILT; }
    // He can watch all of that kind again.
    static void ResetAdsWatched(AdType) { UNBUILT; }
};
