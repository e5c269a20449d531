#include "mine/ResurssiWorldBoostObj.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(ResurssiWorldBoostObj)

void ResurssiWorldBoostObj::Init(const OreData&, KaivosBoostToiminto) {
    UNBUILT;
}
