#include "Bench.h"
#include "engine/objects/World.h"
#include "foundation/time/Timer.h"
#include "foundation/time/TimerControl.h"

BENCH(timers) {
    GameObject::Make("Timers").Add<TimerControl>();
    for (int i = 0; i < 10000; ++i) Timer::Start(1e9);
    World::Update(0.016);
    Bench::Print("timers.frame", Bench::Median([] {
                     constexpr int frames = 100;
                     auto run = [] {
                         for (int i = 0; i < frames; ++i) World::Update(0.016);
                     };
                     return Bench::Seconds(run) * 1000 / frames;
                 }),
                 "ms");
    World::Clear();
}
