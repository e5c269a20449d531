#include "core/save/SavedTimer.h"

#include "engine/app/Clock.h"
#include "engine/objects/World.h"
#include "foundation/time/TimerControl.h"
#include "tests/core/save/SavesTest.h"

using namespace std::chrono_literals;

TEST_F(SavesTest, ATimerGoesOnAfterARestart) {
    Clock::Hold(std::chrono::sys_days(std::chrono::year(2030) / 5 / 6));
    const auto start = [] { return GameObject::Make("Timers").Add<TimerControl>(); };
    const auto left = [] { return SavedTimer::ResumeOrStart("Boost", 500)->TimeLeft(); };
    Ref<TimerControl> control = start();
    SavedTimer::ResumeOrStart("Boost", 100);
    control->PassTime(30, false, false, true);
    EXPECT_EQ(control->Timers().front()->TimeLeft(), 100) << "it is younger than the time away";
    control->SaveTimers();
    World::Clear();

    // The time away passes for all timers at once.
    Clock::Advance(30s);
    control = start();
    EXPECT_EQ(left(), 100);
    control->PassTime(30, false, false, true);
    EXPECT_EQ(control->Timers().front()->TimeLeft(), 70);
    World::Clear();

    // Whoever asks for it later has missed that.
    control = start();
    control->BeginPlay();
    EXPECT_EQ(left(), 70);
    Clock::Advance(170s);
    EXPECT_EQ(left(), 0);
    // The player had his clock a year ahead, and has put it right.
    Clock::Hold(std::chrono::sys_days(std::chrono::year(2029) / 5 / 6));
    EXPECT_EQ(left(), 100);

    control->Timers().front()->StopTimer();
    EXPECT_TRUE(SaveS::GetFullDictionary()->empty());
    World::Clear();
    Clock::LetGo();
}
