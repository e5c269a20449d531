#include "animation/ScreenShake.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/render/Camera.h"

DEFINE_COMPONENT(ScreenShake)

GameObject& ScreenShake::Target() const {
    return mainCamera ? Camera::Main()->Object() : tr ? *tr : Object();
}

void ScreenShake::Shake(int laps, float distance, float decrease) {
    if (laps > 0) StartRoutine(Laps(laps, distance, decrease));
}

Routine<> ScreenShake::Laps(int laps, float distance, float decrease) {
    constexpr float speed = 70, lap = 6.2831855f;
    if (running++ == 0) originalPos = shownPos = Target().LocalPosition();
    Vector2 reach = Vector2{0.2f, 0.35f} * distance;
    float t = 0;
    while (laps > 0) {
        Put(originalPos + Vector3{std::sin(t) * reach.x, std::cos(t) * reach.y, 0});
        co_await NextFrame();
        t += Time::Delta() * speed;
        if (t <= lap) continue;
        t = 0;
        --laps;
        reach = reach * decrease;
    }
    if (--running == 0) Put(originalPos);
}

void ScreenShake::Put(Vector3 position) {
    GameObject& target = Target();
    // Others may have moved it since.
    Vector3 way = target.LocalPosition() - shownPos;
    originalPos = originalPos + way;
    shownPos = position + way;
    target.SetLocalPosition(shownPos);
}

void ScreenShake::OnDisable() {
    if (running > 0 && (!mainCamera || Camera::Main())) Put(originalPos);
    running = 0;
}
