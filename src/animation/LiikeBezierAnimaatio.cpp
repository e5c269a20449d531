#include "animation/LiikeBezierAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LiikeBezierAnimaatio)

void LiikeBezierAnimaatio::SetBezierValues(float newBezierX, float newBezierY) {
    bezierX = newBezierX;
    bezierY = newBezierY;
}

Vector2 LiikeBezierAnimaatio::Kaarella(Vector2 alku, Vector2 taivutus, Vector2 loppu, float osuus) {
    float jaljella = 1 - osuus;
    return alku * (jaljella * jaljella) + taivutus * (2 * osuus * jaljella) + loppu * (osuus * osuus);
}

void LiikeBezierAnimaatio::AsetaPaikka(float aika) {
    if (OdotetaankoDelay() || kohdat.empty()) return;
    float osuus = Osuus(Easing::Linear, std::min(aika, KohdanValiaika()));
    Aseta(Kaarella(NykyinenKohta(), {bezierX, bezierY}, SeuraavaKohta(), osuus));
}
