#include "animation/GravityAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(GravityAnimaatio)

float GravityAnimaatio::Putoamisaika(float korkeus) const {
    return std::sqrt(std::max(korkeus, 0.0f) * 2 / gravityScale);
}

Vector2 GravityAnimaatio::Lennossa(Vector2 mista, Vector2 nopeus, float aika) const {
    return mista + nopeus * aika - Vector2{0, gravityScale * aika * aika / 2};
}

float GravityAnimaatio::LaskeKohdanValiaika() const {
    return kohdat.size() < 2 ? 0 : Putoamisaika(std::abs(kohdat[1].y - kohdat[0].y));
}

void GravityAnimaatio::InitKohdat() {
    LiikeAnimaatio::InitKohdat();
    laskettuValiaika = LaskeKohdanValiaika();
}

void GravityAnimaatio::Kaynnista() {
    laskettuValiaika = LaskeKohdanValiaika();
    LiikeAnimaatio::Kaynnista();
}

void GravityAnimaatio::AsetaPaikka(float aika) {
    if (kohdat.size() < 2) return;
    float osuus = Osuus(mehustus, std::min(aika, KohdanValiaika()));
    auto [alin, ylin] = std::minmax(kohdat[0].y, kohdat[1].y);
    float y = Lennossa(kohdat[0], {}, aika).y;
    Aseta({Valilla(NykyinenKohta().x, SeuraavaKohta().x, osuus), std::clamp(y, alin, ylin)});
}
