#pragma once

#include "foundation/objects/SingletonDestroy.h"

// Marks the scene in which the car game can be tried without the town around it.
class AutopeliSceneControl : public SingletonDestroy<AutopeliSceneControl> {
    COMPONENT(AutopeliSceneControl, Component)
};
