#include "mine/OreObj.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(OreObj)

void OreObj::SetNewOre(const OreStats&) {
    UNBUILT;
}

void OreObj::StartAnimations() {
    UNBUILT;
}

void OreObj::OnOreAtFlightPoint() {
    UNBUILT;
}

void OreObj::OreOnGround() {
    DataControl::Kaivos().OnOreOnGround();
}

void OreObj::ForceToGround() {
    UNBUILT;
    OreOnGround();
}

void OreObj::OnDamaged(const OreStats&) {
    UNBUILT;
}

void OreObj::OnTap() {
    UNBUILT;
}

void OreObj::OnIceLayerMined() {
    UNBUILT;
}

void OreObj::OnMined() {
    UNBUILT;
}

std::string OreObj::GetOnMinedSfx() const {
    UNBUILT;
    return "Mainaus_OreMainattu";
}

void OreObj::OnHolymineralsStarted() {
    UNBUILT;
}

void OreObj::OnHolymineralsEnded() {
    UNBUILT;
}

void OreObj::SetFlightTime(float) {
    UNBUILT;
}

void OreObj::NopeutaLennonKestoa(float) {
    UNBUILT;
}
