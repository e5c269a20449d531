#include "events/EventsData.h"

#include <algorithm>
#include <cctype>

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "events/EventCalendar.h"
#include "events/EventData.h"
#include "events/GameEvent.h"
#include "foundation/time/NetworkTime.h"

const EventData* EventsData::GetEventData(GameEvent type) const {
    auto event = std::ranges::find_if(events, [&](const auto& event) { return event->mainInfo.type == type; });
    return event == events.end() ? nullptr : event->Get();
}

const EventData& EventsData::GetCurrentOrNextEvent() const {
    const GameEvent active = DataControl::SharedSave()->activeEvent;
    const EventData* event =
        GetEventData(active == GameEvent::None ? calendar->GetCurrentOrNextEvent(NetworkTime::UtcNow()).eType : active);
    return event ? *event : *events.at(0);
}

std::string ShortName(GameEvent event) {
    if (const EventData* data = DataControl::EventsData().GetEventData(event)) return data->mainInfo.shortName;
    std::string name;
    for (const char letter : EnumName(event)) {
        if (std::isupper(letter) && !name.empty()) name += ' ';
        name += letter;
    }
    return name;
}

std::vector<RewardHolder> KeyRewards::UnlockedRewards(int keys) const {
    const auto count = std::clamp<std::ptrdiff_t>(keys, 0, std::ssize(keyRewards));
    return {keyRewards.begin(), keyRewards.begin() + count};
}
