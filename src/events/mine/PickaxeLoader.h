#pragma once

#include <memory>

#include "engine/objects/Ref.h"

class Entity;
class IntervalTimer;

// Brings an event's player a new pickaxe now and then, also while he is away, as long as he has few.
class PickaxeLoader {
public:
    // The first one comes after `startTime` seconds.
    PickaxeLoader(const Ref<Entity>& owner, double startTime, float intervalTime);

    // Not while he has enough.
    bool IsRunning() const;
    double TimeLeft() const;
    const std::shared_ptr<IntervalTimer>& Timer() const { return timer; }
    static int MaxLoadedPickaxeCapacity();
    static bool IsMaxCapacityReached();

private:
    void CheckTimerState();

    std::shared_ptr<IntervalTimer> timer;
};
