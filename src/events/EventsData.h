#pragma once

#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/PerRun.h"

enum class GameEvent : int;

class EventCalendar;
struct EventData;
struct PickaxesData;

// All events, when they come, and what they have in common. DataControl::EventsData gives it.
struct EventsData {
    std::vector<Asset<EventData>> events;
    Asset<EventCalendar> calendar;
    Asset<PickaxesData> pickaxes;
    FIELDS(events, calendar, pickaxes)

    // None for an event without data, and for no event.
    const EventData* GetEventData(GameEvent type) const;
    // What the main game tells of: the one that is on, or else the next.
    const EventData& GetCurrentOrNextEvent() const;

    // Tests and tools name events of their own.
    static inline PerRun<std::string> file{"events/events"};
};
