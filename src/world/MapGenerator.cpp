#include "world/MapGenerator.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "events/EventData.h"
#include "foundation/Lists.h"
#include "foundation/Unbuilt.h"
#include "progression/PrestigeAliakset.h"
#include "world/MapTileset.h"

Task<> MapGenerator::Init() {
    UNBUILT;
    Task<> done;
    done.Complete();
    return done;
}

int MapGenerator::CurrentTilesetInd() {
    UNBUILT;
    return static_cast<int>(TilesetTyyppi::maa);
}

Asset<MapTileset> MapGenerator::HaeTileset(int ind) {
    if (PeliControl::IsEvent) return DataControl::ActiveEventData().tileset;
    return GetSafe(DataControl::Tilesets().tilesets, ind);
}

Asset<MapTileset> MapGenerator::HaePrestigenTileset(int prestige) {
    return HaeTileset(static_cast<int>(GetSafe(DataControl::PrestigeAliakset().planeettajarjestys, prestige)));
}
