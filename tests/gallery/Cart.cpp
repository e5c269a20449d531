#include "tests/gallery/Cart.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(Cart)

void Cart::OnEnable() {
    StartRoutine(Work());
}

Routine<> Cart::Work() {
    while (true) {
        load->SetSprite(ore->Next());
        co_await Roll(mine, end);
        load->SetSprite({});
        ore->Arrive(load->Object().Position().XY());
        co_await Seconds(0.6);
        co_await Roll(end, mine);
        co_await Until([this] { return !ore->IsWhole(); });
    }
}

Routine<> Cart::Roll(float from, float to) {
    float seconds = std::abs(to - from) / speed;
    for (float time = 0; time < seconds; time += Time::Delta()) {
        Vector3 place = Object().LocalPosition();
        place.x = from + (to - from) * time / seconds;
        Object().SetLocalPosition(place);
        // A wheel's rim rolls as far as the cart does.
        for (const Ref<GameObject>& wheel : wheels) wheel->SetAngle(-place.x / 0.38f * 57.3f);
        co_await NextFrame();
    }
}
