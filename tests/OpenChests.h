#pragma once

#include <stdexcept>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "tests/GameHarness.h"

// The player opens all chests that he has, and takes what is in them.
inline void OpenChests(GameHarness& game) {
    game.Run(2);
    for (int taps = 0; DataControl::PC().IsLootboxUIActive(); ++taps) {
        if (taps == 100) throw std::runtime_error("The chests never end");
        game.TapAt({270, 880});
        game.Run(0.5);
    }
}
