#pragma once

#include "engine/data/Enum.h"
#include "engine/objects/Event.h"
#include "foundation/objects/SingletonDestroy.h"

ENUM(FlameMeterState, Normal, Frozen, Full)

// Watches whether the industries' flames keep the mine from freezing, and tells the others when that changes. Events
// have a mine that never freezes, and nothing to watch.
class PowerMeterControl : public SingletonDestroy<PowerMeterControl> {
public:
    // A step of the game's start-up.
    void Init();

    FlameMeterState State() const { return state; }
    Event<> OnMittariJaassa, OnMittariJaaLoppu;     // the mine freezes, and thaws
    Event<> OnMittariTaynna, OnMittariTaynnaLoppu;  // the gauge is full, and no longer is
    Event<> OnAchievementsLunastamattomatMuuttunut;

    void RefreshFlameMeterState();
    void CheckStatsNotifications();

private:
    void OnMineLevelsUp(int) { RefreshFlameMeterState(); }

    FlameMeterState state = FlameMeterState::Normal;
    int edellinenLunastamattomatCount = -1;  // rewards for achievements

    METHODS(RefreshFlameMeterState)
    COMPONENT(PowerMeterControl, Component)
};
