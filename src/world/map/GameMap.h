#pragma once

#include <vector>

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"
#include "world/map/KarttaObjekti.h"

class MapSpecialObjController;

// The map of the planet that is played: islands in a sea, and on them what the player's industries have built.
//
// While he is in the street all of it is hidden, and costs nothing. Routines and animations end with that; so what goes
// on meanwhile, such as a reserve, is a Timer or a call by CallLater.
class GameMap : public OnlyInScene<GameMap> {
public:
    // Shows as many things of an industry, and looking as grown up, as its level deserves. The camera may go to the
    // newest of them.
    void RefreshMapObjects(int type, int level, bool moveCamera);
    // With the look of a generation, from 1.
    void SpawnMapObject(KarttaObjekti& mapObject, int generation, bool moveCamera);

    // Those of one kind, shown or not.
    std::vector<KarttaObjekti*> GetMapObjects(KarttaObjTyyppi tyyppi) const;

private:
    COMPONENT(GameMap, Component)
};
