#pragma once

#include "engine/objects/Component.h"
#include "foundation/Grid.h"

class MapTileset;
struct KarttaKoristeAlias;
class TileMap;

// An island as the player sees it: the shallow water around it, its ground, and what grows there. Its template is
// map/Island; the middle of tile (x, y) lies at (x, y) from its object.
class SaariKuva : public Component {
public:
    // From the tile indexes of the island.
    void Piirra(const Grid<int>& tiles, const MapTileset& tileset);
    // Something small that lies about there.
    void AsetaKoriste(const KarttaKoristeAlias& koriste, Vector2 paikka);
    // Clears some ground of all that grows and lies there, so that something can be built.
    void Raivaa(const Box& alue);

private:
    Ref<TileMap> matalikko, maa, kasvusto;

    FIELDS(matalikko, maa, kasvusto)

    struct Koriste {
        Box alue;
        Ref<GameObject> object;
    };
    std::vector<Koriste> koristeet;
    COMPONENT(SaariKuva, Component)
};
