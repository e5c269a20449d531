#include "core/TimeDateHandler.h"

#include <fmt/format.h>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "engine/app/Clock.h"
#include "engine/objects/World.h"
#include "foundation/time/IntervalTimer.h"
#include "foundation/time/TimerControl.h"
#include "platform/Device.h"
#include "tests/ExpectError.h"
#include "tests/foundation/NewPlayer.h"

namespace {

constexpr int hour = 3600, day = 24 * hour;

// A scene with the calendar, on a clock that the test sets. The player lives an hour ahead of UTC, where it is summer.
class TimeDateHandlerTest : public NewPlayer {
protected:
    TimeDateHandlerTest() {
        setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
        tzset();
        Device::PretendOnline(false);
        Restart("2026-06-10T12:00:00+01:00");  // a Wednesday
    }
    ~TimeDateHandlerTest() override {
        World::Clear();
        Device::PretendOnline({});
        Clock::LetGo();
        setenv("TZ", "UTC", 1);
        tzset();
    }

    // The game opens at that time.
    void Restart(const char* date) {
        World::Clear();
        SetClock(date);
        control = GameObject::Make("Timers").Add<TimerControl>();
        handler = GameObject::Make("Calendar").Add<TimeDateHandler>();
        auto count = [this](int& counter) { return [&counter] { ++counter; }; };
        handler->OnDailyTimer.Add(Ref<Entity>(handler), count(days));
        handler->OnWeeklyTimer.Add(Ref<Entity>(handler), count(weeks));
    }
    static void SetClock(const char* date) {
        double seconds = *DateTime::ParseIso(date) - DateTime(1970, 1, 1);
        Clock::Hold(
            Clock::Utc(std::chrono::duration_cast<Clock::Utc::duration>(std::chrono::duration<double>(seconds))));
    }
    static void Advance(double seconds) { Clock::Advance(std::chrono::nanoseconds(std::llround(seconds * 1e9))); }
    // How many new days he gets when the game opens at that time.
    int DaysAt(const char* date) {
        Restart(date);
        handler->InitDailytimer();
        return Days();
    }
    int Days() { return std::exchange(days, 0); }
    int Weeks() { return std::exchange(weeks, 0); }

    Ref<TimerControl> control;
    Ref<TimeDateHandler> handler;
    int days = 0, weeks = 0;
};

TEST_F(TimeDateHandlerTest, KeepsTheOffsetThatItFirstFound) {
    EXPECT_EQ(TimeDateHandler::UtcOffset(), hour);
    EXPECT_EQ(SaveS::GetDouble("UtcOffset", 0, SaveFolder::Default), 1);
    setenv("TZ", "EST5", 1);
    SaveS::CurrentSaveFolder = SaveFolder::Event;
    EXPECT_EQ(TimeDateHandler::UtcOffset(), hour);
    EXPECT_EQ(TimeDateHandler::LocalTime().ToIso(), "2026-06-10T12:00:00+01:00");

    for (const char* damaged : {"soon", "", "1e9", "1x"}) {
        SaveS::SetKey("UtcOffset", damaged, SaveFolder::Default);
        ExpectError("Couldn't read saved utc offset: " + std::string(damaged));
        EXPECT_EQ(TimeDateHandler::UtcOffset(), -5 * hour);
        EXPECT_EQ(TimeDateHandler::UtcOffset(), -5 * hour);
    }
}

TEST_F(TimeDateHandlerTest, GuessesTheTimeAwayByTheDevicesClock) {
    EXPECT_EQ(TimeDateHandler::LocalTimePassed(), 0);
    handler->SaveOfflineTimers();
    Advance(60);
    EXPECT_EQ(TimeDateHandler::LocalTimePassed(), 60);
    Advance(-180);
    EXPECT_EQ(TimeDateHandler::LocalTimePassed(), 0);
    for (std::string damaged : {DateTime(2019, 12, 31).ToBinaryString(), std::string("9223372036854775807"),
                                std::string("4611686018427387903"), std::string("yesterday"), std::string()}) {
        SaveS::SetKey("EdellinenDateTime", damaged);
        EXPECT_EQ(TimeDateHandler::LocalTimePassed(), 0) << damaged;
    }
}

TEST_F(TimeDateHandlerTest, CountsPlayTimeAndDays) {
    DataControl::SharedSave()->playtime = 100;
    double before = handler->TotalPlayTime();
    World::Update(0.25);
    handler->SaveOfflineTimers();
    handler->SaveOfflineTimers();
    World::Update(0.25);
    EXPECT_DOUBLE_EQ(handler->TotalPlayTime(), before + 0.5);

    EXPECT_EQ(TimeDateHandler::DaysSinceStarted(), 1);
    DataControl::SharedSave()->startDate = DateTime::LocalNow().ToBinaryString();
    EXPECT_EQ(TimeDateHandler::DaysSinceStarted(), 1);
    Advance(2.5 * day);
    EXPECT_EQ(TimeDateHandler::DaysSinceStarted(), 3);
    Advance(-10 * day);
    EXPECT_EQ(TimeDateHandler::DaysSinceStarted(), 1);
    DataControl::SharedSave()->startDate = "long ago";
    ExpectError("long ago");
    EXPECT_EQ(TimeDateHandler::DaysSinceStarted(), -1);
}

TEST_F(TimeDateHandlerTest, ANewDayBeginsAtFive) {
    struct Case {
        const char *last, *now;
        int runs;
        double untilNext;
    };
    for (const Case& expected : {
             Case{nullptr, "2026-06-10T04:59:00+01:00", 0, 60},
             Case{"2026-06-09T06:00:00+01:00", "2026-06-10T04:30:00+01:00", 0, 0.5 * hour},
             Case{"2026-06-09T06:00:00+01:00", "2026-06-10T05:30:00+01:00", 1, 23.5 * hour},
             Case{"2026-06-09T03:00:00+01:00", "2026-06-09T05:00:01+01:00", 1, day - 1},
             Case{"2026-05-01T12:00:00+01:00", "2026-06-10T12:00:00+01:00", 1, 17 * hour},
             // He has had that day, by a clock that was put on.
             Case{"2026-06-11T06:00:00+01:00", "2026-06-10T12:00:00+01:00", 0, 17 * hour},
             Case{"2026-06-11T06:00:00+01:00", "2026-06-11T12:00:00+01:00", 0, 17 * hour},
             // The clock had been years ahead.
             Case{"2036-06-10T12:00:00+01:00", "2026-06-10T12:00:00+01:00", 0, 17 * hour},
             Case{"0001-01-01T00:00:00+00:00", "2026-06-10T12:00:00+01:00", 0, 17 * hour},
         }) {
        for (const char* key : {"PreviousDailyTimerEvent", "PreviousDailyTimerEventGaps"}) SaveS::DeleteKey(key);
        if (expected.last) SaveS::SetKey("PreviousDailyTimerEvent", expected.last);
        EXPECT_EQ(DaysAt(expected.now), expected.runs) << expected.now;
        EXPECT_DOUBLE_EQ(handler->DailyTimer()->TimeLeft(), expected.untilNext);
        EXPECT_EQ(DaysAt(expected.now), 0) << "what was done isn't done again: " << expected.now;
    }

    // Time away ends as many days as it covers, but a time warp none.
    control->PassTime(3 * day, true, false);
    EXPECT_EQ(Days(), 0);
    Advance(3 * day);
    control->PassTime(3 * day, false, false);
    EXPECT_EQ(Days(), 3);
    // A timer that is a little early has ended the day all the same.
    DaysAt("2026-06-20T04:59:59+01:00");
    handler->DailyTimer()->SkipTimer();
    EXPECT_EQ(Days(), 1);
    EXPECT_EQ(DaysAt("2026-06-20T09:00:00+01:00"), 0);
}

// Whoever plays with his clock gets each day once, and whoever had it wrong misses none.
TEST_F(TimeDateHandlerTest, EachDayComesOnce) {
    EXPECT_EQ(DaysAt("2046-01-01T12:00:00+01:00"), 0) << "the first one brings nothing new, wherever the clock stands";
    const std::pair<const char*, int> visits[]{
        {"2026-06-10", 1}, {"2026-07-10", 1}, {"2026-06-10", 0}, {"2026-07-10", 0},
        {"2036-06-10", 1}, {"2026-06-10", 0}, {"2026-06-11", 1}, {"1970-01-01", 1},
        {"1970-01-01", 0}, {"2045-12-31", 0}, {"2026-06-12", 1}, {"2036-06-11", 1},
        {"2036-06-10", 0}, {"2026-07-09", 1}, {"2026-07-10", 0}, {"2026-07-11", 1},
    };
    for (const auto& [date, newDays] : visits)
        EXPECT_EQ(DaysAt((std::string(date) + "T12:00:00+01:00").c_str()), newDays) << date;

    // The clock goes right again while the game runs; then he meets a day that he has had.
    DaysAt("2026-08-02T12:00:00+01:00");
    DaysAt("2026-08-01T12:00:00+01:00");
    SetClock("2026-07-20T12:00:00+01:00");
    for (const int newDays : {0, 1}) {
        handler->DailyTimer()->SkipTimer();
        EXPECT_EQ(Days(), newDays);
    }

    // Long absences leave gaps behind them; the one that a wrong clock has made is the longest.
    for (int month = 1; month <= 12; ++month) DaysAt(fmt::format("2027-{:02}-01T12:00:00+01:00", month).c_str());
    EXPECT_EQ(DaysAt("2028-01-01T12:00:00+01:00"), 1);
    EXPECT_EQ(DaysAt("2046-01-01T12:00:00+01:00"), 0);
}

TEST_F(TimeDateHandlerTest, OlderSavesKnowTheirLastDay) {
    SaveS::SetKey("DailytimerEvent", (DateTime::LocalNow() - 2 * day).ToBinaryString());
    handler->InitDailytimer();
    EXPECT_EQ(Days(), 1);
    EXPECT_FALSE(SaveS::HasKey("DailytimerEvent"));
}

TEST_F(TimeDateHandlerTest, ANewWeekBeginsOnMondayAtThree) {
    handler->InitWeeklyTimer();
    EXPECT_EQ(Weeks(), 0);
    EXPECT_EQ(SaveS::GetString("NextWeeklyTimerEvent"), "2026-06-15T03:00:00+01:00");
    EXPECT_EQ(handler->WeeklyTimer()->TimeLeft(), 4 * day + 15 * hour);

    Restart("2026-06-15T02:59:59.5+01:00");
    handler->InitWeeklyTimer();
    EXPECT_EQ(Weeks(), 0);
    handler->WeeklyTimer()->SkipTimer();
    EXPECT_EQ(Weeks(), 1);
    EXPECT_EQ(SaveS::GetString("NextWeeklyTimerEvent"), "2026-06-22T03:00:00+01:00");
    Restart("2026-06-15T03:00:01+01:00");
    handler->InitWeeklyTimer();
    EXPECT_EQ(Weeks(), 0);

    Restart("2026-07-20T03:00:00+01:00");
    handler->InitWeeklyTimer();
    EXPECT_EQ(Weeks(), 1);
    EXPECT_EQ(TimeDateHandler::GetNextWeeklyEventDate().ToIso(), "2026-07-27T03:00:00+01:00");

    // Whoever puts his clock on and back has each week once.
    for (const auto& [now, runs] :
         {std::pair{"2026-07-28", 1}, {"2026-07-21", 0}, {"2026-07-29", 0}, {"2026-08-04", 1}}) {
        Restart((std::string(now) + "T12:00:00+01:00").c_str());
        handler->InitWeeklyTimer();
        EXPECT_EQ(Weeks(), runs) << now;
    }
}

TEST_F(TimeDateHandlerTest, RefusesCyclesThatMakeNoSense) {
    ExpectError("Cycle timer save key cannot be null or empty");
    EXPECT_EQ(handler->InitCycleTimer(4, 5, {}, ""), nullptr);
    for (int startHour : {-1, 24}) {
        ExpectError("Ads: Invalid start hour " + std::to_string(startHour) + ". Expected value between 0-23");
        EXPECT_EQ(handler->InitCycleTimer(4, startHour, {}, "Ads"), nullptr);
    }
    for (const char* length : {"0", "-1", "24.5", "nan"}) {
        ExpectError("Ads: Invalid cycle length " + std::string(length) + "h. Expected value between 0-24 hours");
        EXPECT_EQ(handler->InitCycleTimer(std::strtof(length, nullptr), 5, {}, "Ads"), nullptr);
    }
    EXPECT_EQ(handler->InitCycleTimer(4, 5, {}, "Ads")->TimeLeft(), hour);
}

TEST_F(TimeDateHandlerTest, KnowsNightFromDay) {
    struct Case {
        const char* date;
        bool night;
        double untilChange;
    };
    for (const Case& expected :
         {Case{"2026-06-10T06:59:00Z", true, 60}, Case{"2026-06-10T07:00:00Z", false, 14 * hour},
          Case{"2026-06-10T20:59:59Z", false, 1}, Case{"2026-06-10T21:00:00Z", true, 10 * hour}}) {
        DateTime date = *DateTime::ParseIso(expected.date);
        EXPECT_EQ(handler->HaePaivanAika(date), expected.night) << expected.date;
        EXPECT_EQ(handler->AikaSeuraavaanPaivanaikaan(date), expected.untilChange) << expected.date;
    }
}

}  // namespace
