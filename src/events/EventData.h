#pragma once

#include "foundation/Unbuilt.h"
#include "ui/ClipCollection.h"

class MapTileset;

// What one event has in place of the main game's own.
struct EventData {
    UNBUILT;
    AClip mainMusic;
    Asset<MapTileset> tileset;
    FIELDS(mainMusic, tileset)
};
