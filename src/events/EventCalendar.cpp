#include "events/EventCalendar.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <stdexcept>

#include "core/TimeDateHandler.h"
#include "engine/app/Log.h"
#include "events/GameEvent.h"

namespace {
constexpr int HOUR = 3600;
}

int EventDates::GetTimezoneOffsetGroup(int utcOffset) {
    if (utcOffset <= -2 * HOUR) return 8 * HOUR;
    return utcOffset <= 6 * HOUR ? 0 : -8 * HOUR;
}

std::string EventDates::ToString() const {
    const auto written = [](const DateTime& date) {  // 2030-05-16 14:00
        const std::string iso = date.ToIso();
        return iso.substr(0, 10) + " " + iso.substr(11, 5);
    };
    return fmt::format("{}, Start: {} UTC, End: {} UTC", EnumName(eType), written(start), written(end));
}

EventDates EventCalendar::GetCurrentOrNextEvent(const DateTime& time) const {
    const auto& [y, m, d, h] = calendarStartDateUTC;
    const DateTime first =
        DateTime(y, m, d, h).AtOffset(0) + EventDates::GetTimezoneOffsetGroup(TimeDateHandler::UtcOffset());
    const auto addHours = [](int hours, const CycleItem& item) { return hours + item.durationInHours; };
    const double cycle = HOUR * std::accumulate(cycleToAdd.begin(), cycleToAdd.end(), 0.0, addHours);
    DateTime start = first + cycle * std::max(0.0, std::floor((time - first) / cycle));
    // One cycle may have none left.
    for (int round = 0; round < 2; ++round) {
        for (const CycleItem& item : cycleToAdd) {
            const DateTime end = start + item.durationInHours * HOUR;
            if (item.gameEvent != GameEvent::None && end > time) return {item.gameEvent, start, end};
            start = end;
        }
    }
    throw std::logic_error("the calendar has no event");
}

std::optional<EventDates> EventCalendar::GetEvent(const DateTime& time) const {
    const EventDates event = GetCurrentOrNextEvent(time);
    if (event.start > time) return {};
    return event;
}

EventDates EventCalendar::GetNextEvent(const DateTime& time) const {
    const EventDates event = GetCurrentOrNextEvent(time);
    return event.start > time ? event : GetCurrentOrNextEvent(event.end);
}

void EventCalendar::TestEventOfDate(const DateTime& testDate) const {
    const std::optional<EventDates> current = GetEvent(testDate);
    Log::Info("Current event: {}", current ? current->ToString() : "None");
    Log::Info("Next event: {}", GetNextEvent(testDate).ToString());
}
