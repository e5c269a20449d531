#pragma once

#include "engine/numbers/BigDouble.h"
#include "foundation/Unbuilt.h"
#include "ui/CustomWindow.h"

struct WelcomeBackSetup {
    BigDouble earningsmaara;
    double secondsPassed = 0;
    int leveleitaEdetty = 0;
};

// Tells what the mine has earned while the player was away, and pays it. "WelcomeBackCoins" in the save goes with that.
class WelcomeBackIkkuna : public CustomWindow {
public:
    void ApplySetup(const WelcomeBackSetup& /*setup*/) { UNBUILT; }

private:
    COMPONENT(WelcomeBackIkkuna, CustomWindow)
};
