#pragma once

#include "core/StatType.h"
#include "events/GameEvent.h"
#include "foundation/Unbuilt.h"

// One row of the stats window.
struct StatData {
    UNBUILT;
    StatType tyyppi = StatType::coinsEarned;
    GameEvent eventType = GameEvent::None;  // of those rows that are about one event

    bool IsEventAchievement() const {
        return tyyppi == StatType::maxKeysEarnedInEvent || tyyppi == StatType::bestFinishInEvent;
    }
};

// What the stats window shows, and which achievements there are.
struct StatsData {
    UNBUILT;
    // The stars that all achievements offer together.
    int HaeTotalTahtienMaara() const {
        UNBUILT;
        return 120;
    }
};
