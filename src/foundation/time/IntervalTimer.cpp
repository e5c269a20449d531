#include "foundation/time/IntervalTimer.h"

#include <limits>

#include "engine/app/Log.h"

std::shared_ptr<IntervalTimer> IntervalTimer::Start(double intervalTime, std::optional<int> laps) {
    return StartAfter(intervalTime, intervalTime, laps);
}

std::shared_ptr<IntervalTimer> IntervalTimer::StartAfter(double startTime, double intervalTime,
                                                         std::optional<int> laps) {
    std::shared_ptr<IntervalTimer> timer(new IntervalTimer);
    timer->intervalTime = intervalTime > 0 ? intervalTime : startTime;
    timer->Begin(startTime, laps, intervalTime > 0);
    return timer;
}

void IntervalTimer::Begin(double startTime, std::optional<int> laps, bool lapsTakeTime) {
    isEndless = !laps;
    lapsLeft = laps.value_or(0);
    if (!lapsTakeTime) Log::Error("Invalid interval time");
    if (lapsTakeTime || startTime > 0) {
        Init(startTime);
    } else {
        isFinished = true;
    }
}

void IntervalTimer::SubtractLaps(int count) {
    for (; count > 0 && HasLapsLeft(); --count) SubtractTime(TimeLeft() + std::numeric_limits<float>::denorm_min());
}

void IntervalTimer::SubtractTime(double dt, bool applySpeedMultiplier) {
    // What a frame leaves over after a lap is dropped; of longer times nothing may get lost.
    if (dt > 1) {
        auto keep = shared_from_this();
        while (time < dt && HasLapsLeft() && !IsFinished() && !IsPaused()) {
            double step = time;
            Timer::SubtractTime(step, applySpeedMultiplier);
            dt -= step;
        }
        if (dt > 0) Timer::SubtractTime(dt, applySpeedMultiplier);
    } else {
        Timer::SubtractTime(dt, applySpeedMultiplier);
    }
}

void IntervalTimer::OnTimerFinished() {
    --lapsLeft;
    OnInterval.Try();
    if (HasLapsLeft()) {
        StartNewInterval();
    } else {
        Timer::OnTimerFinished();
    }
}
