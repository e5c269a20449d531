#pragma once

#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/numbers/BigDouble.h"
#include "foundation/lists/Lists.h"
#include "tasks/TaskTyyppi.h"

// So many points of a race, and what they pay.
struct RaceMilestone {
    BigDouble pointsRequired;
    RewardHolder reward;
    FIELDS(pointsRequired, reward)
};

// A race against time, which begins when the player first comes to a planet.
struct RaceData {
    int startPlanet = 0;  // from 1; saves know the race by it
    float durationInHours = 24;
    TaskTyyppi type = TaskTyyppi::levelUpMine;  // what counts
    std::vector<RaceMilestone> milestones;      // five at most, each further than the one before
    FIELDS(startPlanet, durationInHours, type, milestones)
};

// All races there are.
struct RacesData {
    bool disableAutoStartRaces = false;
    std::vector<RaceData> races;
    FIELDS(disableAutoStartRaces, races)

    // The one that begins with a planet, from 1; null if none does.
    const RaceData* StartingOn(int planet) const {
        return disableAutoStartRaces ? nullptr : FindBy(races, &RaceData::startPlanet, planet);
    }
};
