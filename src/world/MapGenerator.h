#pragma once

#include "engine/data/Asset.h"
#include "engine/routines/Task.h"
#include "foundation/Unbuilt.h"

class MapTileset;

// Makes each planet's map when the player first comes there.
class MapGenerator {
public:
    // Reads the planet's map, or makes it.
    static Task<> Init();
    // Saves what changes on it, and all of it.
    static void TallennaKartanMuuttuvat() { UNBUILT; }
    static void TallennaKartanData() { UNBUILT; }

    // The look of the planet that is played, as a number of the collection.
    static int CurrentTilesetInd();
    // In an event, always the event's own.
    static Asset<MapTileset> HaeTileset(int ind);
    // The look of any planet, by its number from 0.
    static Asset<MapTileset> HaePrestigenTileset(int prestige);
};
