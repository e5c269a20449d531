#include "world/map/GameMap.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(GameMap)

void GameMap::RefreshMapObjects(int, int, bool) {
    UNBUILT;
}

void GameMap::SpawnMapObject(KarttaObjekti&, int, bool) {
    UNBUILT;
}

std::vector<KarttaObjekti*> GameMap::GetMapObjects(KarttaObjTyyppi) const {
    UNBUILT;
    return {};
}
