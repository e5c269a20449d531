#include "animation/FysiikkaAnimaatio2.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(FysiikkaAnimaatio2)

float FysiikkaAnimaatio2::LaskeKohdanValiaika() const {
    float nousuaika = initialVelocity.y / gravityScale;
    float huippu = Lennossa(initialPos, initialVelocity, nousuaika).y;
    return nousuaika + Putoamisaika(huippu - pohja);
}

Vector2 FysiikkaAnimaatio2::HaePutoamiskohta() const {
    return Lennossa(initialPos, initialVelocity, LaskeKohdanValiaika());
}

void FysiikkaAnimaatio2::Kaynnista() {
    initialPos = HaePaikka();
    AsetaUudetKohdat({initialPos, HaePutoamiskohta()});
    GravityAnimaatio::Kaynnista();
}

void FysiikkaAnimaatio2::Kaynnista(Vector2 newInitialVelocity) {
    initialVelocity = newInitialVelocity;
    Kaynnista();
}

void FysiikkaAnimaatio2::AsetaPaikka(float aika) {
    Aseta(Lennossa(initialPos, initialVelocity, aika));
}
