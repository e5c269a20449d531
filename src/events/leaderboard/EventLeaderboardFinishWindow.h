#pragma once

#include <functional>

#include "events/EventFinishData.h"
#include "foundation/Unbuilt.h"

// Tells the player how he did among all in an event that is over.
class EventLeaderboardFinishWindow {
public:
    static void Open(const EventFinishData& /*event*/, const std::function<void()>& claim) {
        UNBUILT;
        claim();
    }
};
