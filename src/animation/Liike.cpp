#include "animation/Liike.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(Liike)

void Liike::Kaynnista() {
    StartRoutine(Kulje());
}

Routine<> Liike::Kulje() {
    while (true) {
        for (std::size_t i = 0; i < pisteet.size(); ++i) co_await KuljeKohtaan(pisteet[i]);
        // Where there is only one place to be, it stays there.
        co_await NextFrame();
    }
}

Routine<> Liike::KuljeKohtaan(float x) {
    float suunta = x > Object().LocalPosition().x ? 1 : -1;
    Object().SetScale({std::abs(Object().Scale().x) * suunta, Object().Scale().y});
    while (Object().LocalPosition().x * suunta < x * suunta) {
        Object().SetLocalPosition(Object().LocalPosition() + Vector3(nopeus * suunta * Time::Delta(), 0));
        co_await NextFrame();
    }
}
