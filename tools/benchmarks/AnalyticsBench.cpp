#include "Bench.h"
#include "engine/routines/Task.h"
#include "shop/analytics/Analytics.h"
#include "tests/GameHarness.h"

BENCH(analytics) {
    GameHarness game({.scene = "Harness"});
    Analytics::Init();
    game.Run(1);
    // The main thread's share of each that comes alone, and has to call for somebody who writes it down.
    Bench::Print("analytics.event", Bench::Median([] {
                     constexpr int events = 1000;
                     double seconds = 0;
                     for (int i = 0; i < events; ++i) {
                         seconds += Bench::Seconds([] { Analytics::DesignEvent("Race:P2:Started", 1); });
                         FinishBackgroundWork();
                     }
                     return seconds * 1000 / events;
                 }),
                 "ms");
}
