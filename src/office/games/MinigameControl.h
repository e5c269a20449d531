#pragma once

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"

class AutopeliManager;
class CustomWindow;

// Knows what the car game is made of: its window, and the stage that the office makes for each game.
class MinigameControl : public OnlyInScene<MinigameControl> {
public:
    Template<CustomWindow> autopeliUI;
    Template<AutopeliManager> autopeliObj;

private:
    FIELDS(autopeliUI, autopeliObj)
    COMPONENT(MinigameControl, Component)
};
