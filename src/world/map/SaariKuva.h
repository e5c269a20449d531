#pragma once

#include "engine/objects/Component.h"
#include "foundation/Grid.h"

class MapTileset;
class TileMap;

// An island as the player sees it: the shallow water around it, its ground, and what grows there. Its template is
// map/Island; the middle of tile (x, y) lies at (x, y) from its object.
class SaariKuva : public Component {
public:
    // From the tile indexes of the island.
    void Piirra(const Grid<int>& tiles, const MapTileset& tileset);

private:
    Ref<TileMap> matalikko, maa, kasvusto;

    FIELDS(matalikko, maa, kasvusto)
    COMPONENT(SaariKuva, Component)
};
