#include "animation/ScreenShake.h"

#include "animation/ShakePath.h"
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
    if (running++ == 0) originalPos = shownPos = Target().LocalPosition();
    for (ShakePath path(laps, distance, decrease); !path.IsOver(); path.Advance(Time::Delta())) {
        Put(originalPos + path.Offset());
        co_await NextFrame();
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
