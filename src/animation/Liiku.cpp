#include "animation/Liiku.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(Liiku)

void Liiku::Kaynnista() {
    StartRoutine(Siirra());
}

Routine<> Liiku::Siirra() {
    Vector2 alku = Object().Position().XY();
    for (float t = 0; t < kesto; t += Time::Delta()) {
        if (liikkuminen != Vector2()) Object().SetPosition(alku + liikkuminen * (t / kesto));
        Object().SetAngle(Object().Angles().z + kaantyminenZ * Time::Delta());
        co_await NextFrame();
    }
    Object().SetPosition(alku + liikkuminen);
}
