#include "world/weather/Pilvi.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(Pilvi)

void Pilvi::OnUpdate() {
    Vector2 paikka = Object().LocalPosition().XY();
    paikka.x += nopeus * Time::Delta();
    if (paikka.x > taivas.max) paikka.x = taivas.min;
    Object().SetLocalPosition(paikka);
}
