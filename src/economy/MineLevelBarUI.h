#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

// The mine's level, and how much of it is done.
class MineLevelBarUI : public OnlyInScene<MineLevelBarUI> {
public:
    // Something about the level has changed, other than by mining.
    static void Refresh() { UNBUILT; }

    COMPONENT(MineLevelBarUI, Component)
};
