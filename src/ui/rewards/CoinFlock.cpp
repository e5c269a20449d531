#include "ui/rewards/CoinFlock.h"

#include <algorithm>

#include "animation/LiikeRectAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/routines/Waits.h"

DEFINE_COMPONENT(CoinFlock)

float CoinFlock::NextDelay() {
    constexpr double interval = 0.02, longest = 0.4;
    const double now = Time::Now();
    lastLeaves = std::clamp(lastLeaves + interval, now, now + longest);
    return static_cast<float>(lastLeaves - now);
}

void CoinFlock::Send(LiikeRectAnimaatio& flight, float delay) {
    if (delay > 0) {
        flight.AsetaKohta(0);
        StartRoutine(SendLater(&flight, delay));
    } else {
        flight.AloitaAlusta();
    }
}

Routine<> CoinFlock::SendLater(Ref<LiikeRectAnimaatio> flight, float delay) {
    co_await Seconds(delay);
    if (flight) flight->AloitaAlusta();
}
