#pragma once

#include <string>

#include "foundation/Unbuilt.h"

// One of a miner's looks.
struct AutominerSkin {
    UNBUILT;
    std::string ID;
};
