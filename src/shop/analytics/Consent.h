#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "engine/routines/Task.h"

// Whether the game's makers may learn how the player plays, and what fails. Whatever tells them something by itself
// asks here first: without his yes they hear nothing, and nothing is kept for later. His answer belongs to the device.
class Consent {
public:
    // Without a server all that is told stays on this machine, and nobody needs to be asked.
    static bool IsNeeded();
    // Somebody has yet to answer. Developers tell nothing of how they play, so they aren't asked.
    static bool IsOpen();
    static bool IsGiven();

    // Asks who hasn't answered yet, and waits for it.
    static Task<> Ask();
    static void Give(bool isGiven);
    static inline PerRun<Event<>> OnChanged;
};
