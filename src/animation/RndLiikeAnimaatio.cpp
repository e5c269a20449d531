#include "animation/RndLiikeAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(RndLiikeAnimaatio)

void RndLiikeAnimaatio::Init() {
    pingPong = false;
    kaytaVakionopeutta = true;
    liiketyyppi = Liiketyyppi::local;
    LiikeAnimaatio::Init();
}

void RndLiikeAnimaatio::AsetaUudetKohdat(std::vector<Vector2> kulmat) {
    alueVanha = {kulmat.at(0), kulmat.at(1)};
}

void RndLiikeAnimaatio::AsetaSeuraavatKohdat() {
    SetDelayPaadyssa(delayRange.max > 0 ? delayRange.RandomValue() : 0);
    vakionopeus.max = vakionopeusRange.RandomValue();
    if (ignoreAlue) return;
    kohdat = {HaePaikka(), alueVanha.RandomValue()};
    InitKohdat();
}

void RndLiikeAnimaatio::Kaynnista() {
    AsetaSeuraavatKohdat();
    AsetaKohta(0);
    LiikeAnimaatio::Kaynnista();
}
