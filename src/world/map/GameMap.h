#pragma once

#include <map>
#include <vector>

#include "core/Paikkatilat.h"
#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"
#include "world/map/MapLayout.h"

class MapObjectUI;
class MapSpecialObjController;
class MapTileset;
class Pilvi;
class SaariKuva;
class SpriteRenderer;
class TileMap;
struct KarttaObjAlias;

// The map of the planet that is played: islands in a sea, and on them what the player's industries have built.
//
// While he is in the street all of it is hidden, and costs nothing. Routines and animations end with that; so what goes
// on meanwhile, such as a reserve, is a Timer or a call by CallLater.
class GameMap : public OnlyInScene<GameMap> {
public:
    // Where everything lies.
    const MapLayout& Layout() const { return layout; }
    // Draws a map, with all that was shown on it when it was saved, and what is there from the start.
    void PiirraKartta(MapLayout uusiKartta);

    // Shows as many things of an industry, and looking as grown up, as its level deserves. The camera may go to the
    // newest of them.
    void RefreshMapObjects(int type, int level, bool moveCamera);
    // Around all that stands on the island with the office.
    Box Paakaupunki() const;
    // With the look of a generation, from 1.
    void SpawnMapObject(KarttaObjekti& mapObject, int generation, bool moveCamera);
    // How many things of each generation an industry has: while one milestone leads to the next, the newest generation
    // takes over from those before it.
    static std::map<int, int> SpawnDistribution(int generation, int maxCount, float progress);

    // Those of one kind, shown or not.
    const std::vector<KarttaObjekti*>& GetMapObjects(KarttaObjTyyppi tyyppi);

    void OnUpdate() override;

private:
    void PiirraMeri(const MapTileset& tileset);
    void PiirraVeneet(const MapTileset& tileset);
    void SpawnaaPilvet();
    void PiirraSaari(Saari& saari, const MapTileset& tileset);
    void SpawnaaKaikki();
    const KarttaObjAlias& HaeKarttaObjAlias(const KarttaObjekti& mapObject, int generation) const;
    Vector2 SeenPlace(const KarttaObjekti& mapObject) const;
    static std::vector<Vector2> DrivenWay(const KarttaObjekti& car, float length);
    void OnPaikkatilaVaihdettu(Paikkatilat paikka);

    Ref<GameObject> saaretParentTr, meriParentTr, ilmatilaParentTr, pilvetParentTr;
    Ref<SpriteRenderer> meriSpriteObj;
    Ref<TileMap> veneet;  // which only lie there
    Template<SaariKuva> saariObj;
    std::vector<Template<Pilvi>> pilviObjt;
    int pilvia = 8;
    FIELDS(saaretParentTr, meriParentTr, ilmatilaParentTr, pilvetParentTr, meriSpriteObj, saariObj, pilviObjt, pilvia,
           veneet)

    MapLayout layout;
    bool onRakennettu = false;  // since the towns were last drawn
    std::map<KarttaObjTyyppi, std::vector<KarttaObjekti*>> mapObjectsOfType;
    COMPONENT(GameMap, Component)
};
