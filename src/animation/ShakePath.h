#pragma once

#include <cmath>
#include <numbers>

#include "engine/numbers/Geometry.h"

// The way of something that shakes: laps around the place where it belongs, each `decrease` times as wide as the last.
class ShakePath {
public:
    ShakePath(int laps, float distance, float decrease)
        : laps(laps), reach(Vector2{0.2f, 0.35f} * distance), decrease(decrease) {}

    bool IsOver() const { return laps <= 0; }
    // How far it is from there.
    Vector2 Offset() const { return Vector2{std::sin(angle), std::cos(angle)} * reach; }
    void Advance(float seconds) {
        constexpr float speed = 70, lap = 2 * std::numbers::pi_v<float>;
        angle += seconds * speed;
        if (angle <= lap) return;
        angle = 0;
        reach = reach * decrease;
        --laps;
    }

private:
    int laps;
    Vector2 reach;
    float decrease, angle = 0;
};
