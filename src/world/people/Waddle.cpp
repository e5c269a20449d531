#include "world/people/Waddle.h"

#include <numbers>

#include "animation/LiikeAnimaatio.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(Waddle)

void Waddle::OnCreate() {
    movement->onLiikeAseta.Add(this, &Waddle::Step);
}

// By how far he has come: so he stands straight at both ends of his way, however fast he goes.
void Waddle::Step() {
    const float x = movement->HaePaikka().x;
    const float fromStart = std::abs(x - movement->Kohdat().front().x),
                toEnd = std::abs(x - movement->Kohdat().back().x);
    const float strength = std::min({fromStart / stepLength, toEnd / stepLength, 1.0f});
    const float rocking = std::sin(fromStart / stepLength * std::numbers::pi_v<float>);
    Object().SetAngle(strength * rocking * angle);
    Object().SetLocalPosition(Vector2{0, strength * std::abs(rocking) * hop});
}
