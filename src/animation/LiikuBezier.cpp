#include "animation/LiikuBezier.h"

#include "animation/LiikeBezierAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(LiikuBezier)

void LiikuBezier::Liiku(Vector2 a, Vector2 b) {
    StartRoutine(Lenna(a, b));
    StartRoutine(Ponnahda());
}

Routine<> LiikuBezier::Lenna(Vector2 a, Vector2 b) {
    for (float t = 0; t < 1; t += Time::Delta()) {
        Object().SetLocalPosition(LiikeBezierAnimaatio::Kaarella(a, {bezierX, bezierY}, b, t));
        co_await NextFrame();
    }
    Object().SetLocalPosition(b);
    onBezierReady();
}

Routine<> LiikuBezier::Ponnahda() {
    constexpr float kesto = 0.5f;
    float koko = Object().Scale().x;
    for (float t = 0; t < kesto; t += Time::Delta()) {
        Object().SetScale(0.5f + koko * t / kesto);
        co_await NextFrame();
    }
    Object().SetScale(koko);
}
