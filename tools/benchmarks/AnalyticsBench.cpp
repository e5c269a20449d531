#include "Bench.h"
#include "shop/analytics/Analytics.h"
#include "tests/GameHarness.h"

BENCH(analytics) {
    GameHarness game({.scene = "Harness"});
    Analytics::Init();
    game.Run(1);
    // The main thread's share; others write them down and send them.
    Bench::Print("analytics.event", Bench::Median([&] {
                     constexpr int events = 1000;
                     auto tell = [] {
                         for (int i = 0; i < events; ++i) Analytics::DesignEvent("SkillTree:Lucky miners:Level_3", 1);
                     };
                     const double seconds = Bench::Seconds(tell);
                     game.Run(0.1);
                     return seconds * 1000 / events;
                 }),
                 "ms");
}
