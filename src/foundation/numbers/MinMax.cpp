#include "foundation/numbers/MinMax.h"

#include "engine/numbers/Random.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"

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

float Utils::GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange) {
    return toCompareRange.SuhteellinenArvo(Clamp01(Normalize01(val, valRange.min, valRange.max)));
}

float Utils::RandomFrequency(float frequency, float varianssi) {
    return Random::Range(frequency - frequency * varianssi, frequency + frequency * varianssi);
}
