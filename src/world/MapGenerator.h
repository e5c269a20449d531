#pragma once

#include "engine/data/Asset.h"

class MapTileset;

// Makes each planet's map when the player first comes there.
class MapGenerator {
public:
    // The look of the planet that is played, as a number of the collection.
    static int CurrentTilesetInd();
    // In an event, always the event's own.
    static Asset<MapTileset> HaeTileset(int ind);
};
