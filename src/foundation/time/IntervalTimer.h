#pragma once

#include <optional>

#include "foundation/time/Timer.h"

// A timer that calls again and again, at the end of every lap: for ever, or for a number of laps, after which it runs
// out as other timers do. Time away ends as many laps as it covers.
//
// Laps that would take no time are logged, and last as long as the first one. If that takes no time either, the timer
// is finished from the start.
class IntervalTimer : public Timer {
public:
    static std::shared_ptr<IntervalTimer> Start(double intervalTime, std::optional<int> laps = {});
    // The first lap has a length of its own, and may end at once.
    static std::shared_ptr<IntervalTimer> StartAfter(double startTime, double intervalTime,
                                                     std::optional<int> laps = {});

    // Of the laps to come.
    double IntervalTime() const { return intervalTime; }
    // For endless ones the laps left are counted below 0.
    bool IsEndless() const { return isEndless; }
    int LapsLeft() const { return lapsLeft; }
    bool HasLapsLeft() const { return isEndless || lapsLeft > 0; }
    void AddLaps(int count) { lapsLeft += count; }
    // Ends so many laps now.
    void SubtractLaps(int count);

    void SubtractTime(double dt, bool applySpeedMultiplier = false) override;

    Callback<> OnInterval;

protected:
    IntervalTimer() = default;
    void Begin(double startTime, std::optional<int> laps, bool lapsTakeTime);
    virtual void StartNewInterval() { time = intervalTime; }
    void OnTimerFinished() override;

private:
    double intervalTime = 0;
    int lapsLeft = 0;
    bool isEndless = true;
};
