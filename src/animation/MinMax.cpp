#include "animation/MinMax.h"

#include "engine/numbers/Random.h"
#include "foundation/FormatExtensions.h"

float MinMax::RandomValue() const {
    return Random::Range(min, max);
}
float MinMax::RandomRealValue() const {
    return Random::Range(min, max + 1);
}
std::string MinMax::GetRangeString() const {
    return Format(min) + "-" + Format(max);
}
std::string MinMax::ToString() const {
    return fmt::format("({}, {})", min, max);
}

int MinMaxInt::RandomValue() const {
    return Random::Range(min, max);
}
int MinMaxInt::RandomRealValue() const {
    return Random::Range(min, max + 1);
}
std::string MinMaxInt::ToString() const {
    return fmt::format("Min: {}, max: {}", min, max);
}

Vector2 MinMaxVector2::RandomValue() const {
    float x = Random::Range(min.x, max.x);
    return {x, Random::Range(min.y, max.y)};
}
