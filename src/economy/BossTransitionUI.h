#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

// The show when a boss comes, wins, loses, or is left alone. Who wins is told by the display of the boss himself.
class BossTransitionUI : public OnlyInScene<BossTransitionUI> {
public:
    static void OnBossStart() { UNBUILT; }
    static void OnWin() { UNBUILT; }
    static void OnLost() { UNBUILT; }
    static void OnExit() { UNBUILT; }

    COMPONENT(BossTransitionUI, Component)
};
