#pragma once

#include "foundation/numbers/MinMax.h"
#include "foundation/time/IntervalTimer.h"

// An interval timer whose every lap has another length, drawn from a range.
class IntervalTimerRandom : public IntervalTimer {
public:
    static std::shared_ptr<IntervalTimerRandom> Start(MinMax bounds, std::optional<int> laps = {});
    static std::shared_ptr<IntervalTimerRandom> StartAfter(float initialAika, MinMax bounds,
                                                           std::optional<int> laps = {});

    // For the laps to come, or for a new one that begins now.
    void SetNewBounds(MinMax bounds, bool setInstantly);

protected:
    void StartNewInterval() override { time = randomBounds.RandomValue(); }

private:
    IntervalTimerRandom() = default;

    MinMax randomBounds;
};
