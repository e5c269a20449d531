#pragma once

#include <algorithm>
#include <string>

#include "engine/data/Fields.h"
#include "engine/numbers/Geometry.h"

// Ranges that data files give: delays, speeds, chances. Each random value is drawn anew.
struct MinMax {
    float min = 0, max = 0;
    FIELDS(min, max)

    MinMax() = default;
    MinMax(float min, float max) : min(min), max(max) {}
    // So much around a value, as a share of it: (10, 0.2, 0) is from 8 to 12.
    MinMax(float frequency, float varianssi, float minClamp)
        : min(std::max(frequency - frequency * varianssi, minClamp)), max(frequency + frequency * varianssi) {}

    MinMax operator*(float factor) const { return {min * factor, max * factor}; }
    bool IsInRange(float val) const { return min <= val && val <= max; }
    float NearestBound(float val) const { return val - min < max - val ? min : max; }
    // 0 is `min`, 1 is `max`.
    float SuhteellinenArvo(float pr) const { return min + (max - min) * pr; }
    float AverageValue() const { return (min + max) * 0.5f; }
    float RandomValue() const;
    // Up to `max` + 1.
    float RandomRealValue() const;
    // "8-12"
    std::string GetRangeString() const;
    std::string ToString() const;
};

struct MinMaxInt {
    int min = 0, max = 0;
    FIELDS(min, max)

    MinMaxInt() = default;
    MinMaxInt(int min, int max) : min(min), max(max) {}

    bool IsInRange(int val) const { return min <= val && val <= max; }
    // Without `max`.
    int RandomValue() const;
    // With it.
    int RandomRealValue() const;
    std::string ToString() const;
};

// A box that points are drawn from.
struct MinMaxVector2 {
    Vector2 min, max;
    FIELDS(min, max)

    MinMaxVector2() = default;
    MinMaxVector2(Vector2 min, Vector2 max) : min(min), max(max) {}
    MinMaxVector2(float minX, float maxX, float minY, float maxY) : min{minX, minY}, max{maxX, maxY} {}

    Vector2 RandomValue() const;
};

namespace Utils {

// The value that lies in the second range where `val` lies in the first, and never outside. The second may fall.
float GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange);
// Any value around `frequency`, at most that share of it away.
float RandomFrequency(float frequency, float varianssi);

}  // namespace Utils
