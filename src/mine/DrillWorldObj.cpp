#include "mine/DrillWorldObj.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(DrillWorldObj)

void DrillWorldObj::OnDrillStart() {
    UNBUILT;
}

void DrillWorldObj::OnDrillEnd() {
    UNBUILT;
}

void DrillWorldObj::OnDrillDamage(const BigDouble&) {
    UNBUILT;
}
