#include "tests/gallery/PoppingNumber.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"

DEFINE_COMPONENT(PoppingNumber)

void PoppingNumber::OnStart() {
    StartRoutine(Rise());
}

Routine<> PoppingNumber::Rise() {
    Vector2 start = Object().Position().XY();
    for (float share = 0; share < 1; share += Time::Delta() / seconds) {
        Object().SetPosition(start + Vector2{0, height * (1 - (1 - share) * (1 - share))});
        Get<TextLabel>()->tint.a = std::min(1.f, 3 * (1 - share));
        co_await NextFrame();
    }
    World::Destroy(&Object());
}
