#pragma once

#include "engine/objects/Event.h"

// The phone's own game service, where the player has an account with leaderboards and a save in the cloud.
class GCManager {
public:
    // Whether this device has such a service at all.
    static bool IsAvailable();
    static bool IsAuthenticated();
    static void InitGC();
    static void SignOutGC();

    static inline Event<> OnUserAuthSuccessEvent;
};
