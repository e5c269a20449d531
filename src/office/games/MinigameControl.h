#pragma once

#include "core/IInitPCObj.h"
#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

class AutopeliManager;
class CustomWindow;

// Knows what the car game is made of: its window, and the stage that the office makes for each game.
class MinigameControl : public OnlyInScene<MinigameControl>, public IInitPCObj {
public:
    Template<CustomWindow> autopeliUI;
    Template<AutopeliManager> autopeliObj;

    void Init() override;
    void OnCreate() override;

private:
    Routine<> MaksaJaanytReward();

    FIELDS(autopeliUI, autopeliObj)
    COMPONENT(MinigameControl, Component)
};
