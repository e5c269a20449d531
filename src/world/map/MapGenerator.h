#pragma once

#include <optional>

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/render/Sprite.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "world/map/GameMap.h"

class MapTileset;
class MapUpgrade;

// Makes a planet's map when the player first comes there, and brings it back at every start from then on.
class MapGenerator : public OnlyInScene<MapGenerator> {
public:
    // A step of the game's start-up. In a scene of its own it starts by itself.
    Routine<> Init();
    void OnStart() override;

    // What changes on the map by itself, and where everything lies.
    void TallennaKartanMuuttuvat() const;
    void TallennaKartanData();

    // The look of the planet that is played, as a number of the collection.
    static int CurrentTilesetInd();
    // In an event, always the event's own.
    static Asset<MapTileset> HaeTileset(int ind);
    // The look of any planet, by its number from 0.
    static int HaePrestigenTilesetInd(int prestige);
    static Asset<MapTileset> HaePrestigenTileset(int prestige) { return HaeTileset(HaePrestigenTilesetInd(prestige)); }
    // What that planet looks like from space, wherever it is shown; of this galaxy, if none is named.
    static Asset<Sprite> HaePlaneetanKuva(int prestige);
    static Asset<Sprite> HaePlaneetanKuva(int prestige, int galaxy);

private:
    // None if there is none, or none that makes sense.
    static std::optional<MapLayout> LoadMap();
    Routine<MapLayout> GenerateNewMap();
    Routine<> NextStep(float done);
    static void PalautaReservit(const MapLayout& map);
    void OnKarttaUpgradeOstettu(MapUpgrade&) { tallentamatontaKarttadataa = true; }

    Template<GameMap> fullMapObject;
    FIELDS(fullMapObject)

    Ref<GameMap> nMap;
    bool tallentamatontaKarttadataa = false;
    COMPONENT(MapGenerator, Component)
};
