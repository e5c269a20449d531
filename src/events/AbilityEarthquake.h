#pragma once

#include "engine/objects/Event.h"
#include "foundation/Unbuilt.h"

// An earthquake that an event's player calls: the next ores are cracked before they are hit.
class AbilityEarthquake {
public:
    // What it breaks of each.
    static constexpr double SHARE = 0.7;

    Event<> OnActivate, OnInactivate;
    int OresLeft() const {
        UNBUILT;
        return 0;
    }
    bool HasOresLeft() const { return OresLeft() > 0; }
    // The next ore is cracked by it.
    void Use() { UNBUILT; }
};
