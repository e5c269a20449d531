#pragma once

#include "foundation/Unbuilt.h"

// Gathers free spins of the event's fortune wheel over time.
class FortuneWheelSpinLoader {
public:
    void SaveData() { UNBUILT; }
};
