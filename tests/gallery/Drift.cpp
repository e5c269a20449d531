#include "tests/gallery/Drift.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(Drift)

void Drift::OnUpdate() {
    if (speed != 0) {
        Vector3 place = Object().LocalPosition();
        place.x += speed * Time::Delta();
        if (place.x > right) place.x = left;
        if (place.x < left) place.x = right;
        Object().SetLocalPosition(place);
    }
    if (turn != 0) Object().SetAngle(Object().Angles().z + turn * Time::Delta());
}
