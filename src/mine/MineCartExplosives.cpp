#include "mine/MineCartExplosives.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(MineCartExplosives)

void MineCartExplosives::AloitaSpawn(const Rajahde& boost) {
    UNBUILT;
    DataControl::Kaivos().OnExplosiveExplode(boost);
}
