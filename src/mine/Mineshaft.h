#pragma once

#include <optional>

#include "animation/MinMax.h"
#include "foundation/Unbuilt.h"

// The pit below the mine, with a row for each of its levels.
class Mineshaft {
public:
    // How far down and up the camera may go there.
    static MinMax CameraLimits() {
        UNBUILT;
        return {-117.5f, -114};
    }
    // In an event: the first level whose reward waits there, if any, and where that lies.
    static std::optional<int> FirstUnclaimedReward() {
        UNBUILT;
        return {};
    }
    static float GetWorldPosYOfLevelReward(int) {
        UNBUILT;
        return -112.5f;
    }
};
