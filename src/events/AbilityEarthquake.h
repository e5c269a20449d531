#pragma once

#include "engine/objects/Event.h"
#include "foundation/Unbuilt.h"

// An earthquake that an event's player calls: the next ores are cracked before they are hit.
class AbilityEarthquake {
public:
    Event<> OnActivate, OnInactivate;
    bool HasOresLeft() const {
        UNBUILT;
        return false;
    }
};
