#pragma once

#include "core/OnlyInGame.h"
#include "engine/data/Template.h"
#include "engine/routines/Routine.h"

class AutopeliManager;
class CustomWindow;

// Knows what the car game is made of: its window, and the stage that the office makes for each game.
class MinigameControl : public OnlyInGame<MinigameControl> {
public:
    Template<CustomWindow> autopeliUI;
    Template<AutopeliManager> autopeliObj;

    void Init() override;

private:
    Routine<> MaksaJaanytReward();

    FIELDS(autopeliUI, autopeliObj)
    COMPONENT(MinigameControl, Component)
};
