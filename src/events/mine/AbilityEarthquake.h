#pragma once

#include "engine/objects/Event.h"

// An earthquake that an event's player calls: the next ores are cracked before they are hit.
class AbilityEarthquake {
public:
    // What it breaks of each.
    static constexpr double SHARE = 0.7;

    Event<> OnActivate, OnInactivate, OnOreChange;
    void ActivateEarthquake(int ores);
    // Those of an earlier visit.
    void InitWithOres(int ores);
    int OresLeft() const { return oresLeft; }
    bool HasOresLeft() const { return oresLeft > 0; }
    // The next ore is cracked by it.
    void Use();

private:
    int oresLeft = 0;
};
