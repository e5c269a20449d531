#pragma once

#include "engine/numbers/BigDouble.h"

// Effects that fill the screen.
class EfektitUI {
public:
    // Shows how much time a warp skips and what it brings, and pays that once the player goes on.
    static void AlustaJaKaynnistaTimewarp(double /*seconds*/, const BigDouble& /*coins*/, int /*levels*/);
};
