#pragma once

#include "foundation/Unbuilt.h"
#include "ui/ClipCollection.h"

// What one event has in place of the main game's own.
struct EventData {
    UNBUILT;
    AClip mainMusic;
    FIELDS(mainMusic)
};
