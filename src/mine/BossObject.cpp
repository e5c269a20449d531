#include "mine/BossObject.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(BossObject)

void BossObject::Init(Boss&) {
    UNBUILT;
}

void BossObject::HandleDamage(DamageType) {
    UNBUILT;
}

Vector2 BossObject::CorePosition() const {
    UNBUILT;
    return Object().Position().XY();
}
