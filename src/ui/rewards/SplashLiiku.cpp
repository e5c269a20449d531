#include "ui/rewards/SplashLiiku.h"

#include "animation/KokoAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/ui/Image.h"
#include "foundation/numbers/EasingEquations.h"

DEFINE_COMPONENT(SplashLiiku)

void SplashLiiku::Liiku(Flight newFlight) {
    flight = std::move(newFlight);
    start = Object().Position().XY();
    t = 0;
    isHoming = false;
}

void SplashLiiku::OnUpdate() {
    if (!flight.onPerilla) return;
    if (!isHoming && t >= flight.burstSeconds) {
        start = Object().Position().XY();
        t = 0;
        isHoming = true;
    }
    if (isHoming && t >= flight.homeSeconds) {
        Arrive();
        return;
    }
    const Vector2 way = (isHoming ? flight.goal : flight.burst) - start;
    const float share = isHoming ? EasingEquations::SinEasingIn(t, 0, 1, flight.homeSeconds)
                                 : EasingEquations::QuarticEasingOut(t, 0, 1, flight.burstSeconds);
    Object().SetPosition(start + way * share);
    t += Time::Delta();
}

void SplashLiiku::Arrive() {
    if (flight.counter) {
        if (Ref<KokoAnimaatio> pop = flight.counter->Get<KokoAnimaatio>()) pop->AloitaAlusta();
    }
    std::exchange(flight.onPerilla, {})();
}
