#pragma once

#include <vector>

#include "animation/MinMax.h"
#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/data/Template.h"
#include "engine/render/Sprite.h"
#include "foundation/Unbuilt.h"
#include "world/TaustaTilesetObj.h"

// The looks that planets may have, in the order of the collection.
ENUM(TilesetTyyppi, maa, aavikko, sieni, lumi, syksy, viidakko, suo, biitsi, seka, kivi)

// What lies behind the street.
struct TehdasTaustajutut {
    Template<TaustaTilesetObj> taustaPrefab;

    FIELDS(taustaPrefab)
};

// What a planet looks like from afar.
struct PlaneettaTyyppi {
    UNBUILT;
    std::vector<Asset<Sprite>> pallot;

    Asset<Sprite> Kuva() const { return pallot.at(0); }

    FIELDS(pallot)
};

// A planet's look: its map, its street, and its climate.
class MapTileset {
public:
    UNBUILT;
    PlaneettaTyyppi planeettaTyyppi;
    TehdasTaustajutut tehdastausta;
    MinMax lampotilarajatCelsius{14, 230};  // before the first flame, and at its end
    bool ovrrideSadeTn = false;             // it rains more or less than elsewhere:
    float sadeTN = 0.05f;                   // the chance of rain whenever the weather changes

    FIELDS(planeettaTyyppi, tehdastausta, lampotilarajatCelsius, ovrrideSadeTn, sadeTN)
};

struct MapTilesetCollection {
    std::vector<Asset<MapTileset>> tilesets;

    FIELDS(tilesets)
};
