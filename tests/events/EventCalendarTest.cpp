#include "events/EventCalendar.h"

#include "events/GameEvent.h"
#include "tests/core/save/SavesTest.h"

namespace {

constexpr double hour = 3600;

// A week of two events, and the pauses after them.
const EventCalendar calendar{
    .calendarStartDateUTC = {2030, 1, 3, 14},
    .cycleToAdd = {{GameEvent::Moon, 60}, {GameEvent::None, 24}, {GameEvent::Utopia, 60}, {GameEvent::None, 24}}};
const DateTime start(2030, 1, 3, 14);

class EventCalendarTest : public SavesTest {
protected:
    static void LiveAt(double hoursAheadOfUtc) { SaveS::SetKey("UtcOffset", hoursAheadOfUtc, SaveFolder::Default); }
};

}  // namespace

TEST_F(EventCalendarTest, KnowsAtEachMomentWhatRunsAndWhatComes) {
    struct Case {
        double hours;  // since the calendar began
        GameEvent now, next;
        double nextStart;
    };
    constexpr auto None = GameEvent::None, Moon = GameEvent::Moon, Utopia = GameEvent::Utopia;
    constexpr double justBefore = -1 / hour;
    const Case cases[]{
        {-1000, None, Moon, 0},
        {justBefore, None, Moon, 0},
        {0, Moon, Utopia, 84},
        {60 + justBefore, Moon, Utopia, 84},
        {60, None, Utopia, 84},
        {84, Utopia, Moon, 168},
        {150, None, Moon, 168},  // nothing is left of this week
        {168 + justBefore, None, Moon, 168},
        {168, Moon, Utopia, 252},
        {168 * 500 + 59, Moon, Utopia, 168 * 500 + 84},
    };
    LiveAt(0);
    for (const Case& c : cases) {
        SCOPED_TRACE(c.hours);
        const DateTime time = start + c.hours * hour;
        const std::optional<EventDates> now = calendar.GetEvent(time);
        EXPECT_EQ(now ? now->eType : None, c.now);
        EXPECT_TRUE(!now || (now->start <= time && time < now->end));
        EXPECT_EQ(calendar.GetNextEvent(time).eType, c.next);
        EXPECT_NEAR(calendar.SecondsUntilNextEvent(time), (c.nextStart - c.hours) * hour, 0.001);
        EXPECT_EQ(calendar.GetCurrentOrNextEvent(time).eType, now ? c.now : c.next);
    }
}

TEST_F(EventCalendarTest, EventsBeginByDayEverywhere) {
    const std::pair<double, double> shifts[]{{-10, 8}, {-2, 8}, {-1.5, 0}, {6, 0}, {6.5, -8}, {12, -8}};
    for (const auto& [home, shift] : shifts) {
        LiveAt(home);
        EXPECT_EQ(calendar.GetNextEvent(start - 24 * hour).start, start + shift * hour) << home;
    }
}
