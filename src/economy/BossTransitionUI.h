#pragma once

#include "foundation/Unbuilt.h"

// The big words when a boss comes, wins or loses.
class BossTransitionUI {
public:
    static void OnExit() { UNBUILT; }
};
