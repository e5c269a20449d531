#include "office/games/AutopeliKerattavaObj.h"

#include "engine/data/Define.h"
#include "engine/objects/World.h"

DEFINE_COMPONENT(AutopeliKerattavaObj)

namespace {
constexpr float CAR_LENGTH = 2.8f;
}

bool AutopeliKerattavaObj::OsuukoAuto(float autonMatka, float autonSiirtyma, float kaistaSiirtyma) const {
    const float edella = matka - autonMatka;
    return edella < CAR_LENGTH + pituus / 2 && edella > -pituus / 2 &&
           std::abs(autonSiirtyma / kaistaSiirtyma - float(kaista)) < ulottuvuus;
}

void AutopeliKerattavaObj::OnObjKeratty() {
    World::Destroy(&Object());
}
