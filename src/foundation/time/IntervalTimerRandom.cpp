#include "foundation/time/IntervalTimerRandom.h"

#include "engine/app/Log.h"

namespace {

bool TakeTime(MinMax bounds) {
    return bounds.min >= 0 && bounds.max > 0;
}

}  // namespace

std::shared_ptr<IntervalTimerRandom> IntervalTimerRandom::Start(MinMax bounds, std::optional<int> laps) {
    return StartAfter(bounds.RandomValue(), bounds, laps);
}

std::shared_ptr<IntervalTimerRandom> IntervalTimerRandom::StartAfter(float initialAika, MinMax bounds,
                                                                     std::optional<int> laps) {
    std::shared_ptr<IntervalTimerRandom> timer(new IntervalTimerRandom);
    timer->randomBounds = TakeTime(bounds) ? bounds : MinMax{initialAika, initialAika};
    timer->Begin(initialAika, laps, TakeTime(bounds));
    return timer;
}

void IntervalTimerRandom::SetNewBounds(MinMax bounds, bool setInstantly) {
    if (!TakeTime(bounds)) {
        Log::Error("Invalid interval time");
        return;
    }
    randomBounds = bounds;
    if (setInstantly) StartNewInterval();
}
