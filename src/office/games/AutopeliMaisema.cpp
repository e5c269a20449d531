#include "office/games/AutopeliMaisema.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(AutopeliMaisema)

void AutopeliMaisema::Seuraa(Vector2 kamera) {
    if (!alku) alku = Object().LocalPosition().XY();
    alku->x += tuuli * Time::Delta();
    Vector2 paikka = *alku + kamera * kaukaisuus;
    if (toisto > 0) paikka.x = kamera.x + std::remainder(paikka.x - kamera.x, toisto);
    Object().SetLocalPosition(paikka);
}
