#pragma once

#include <string>

#include "engine/data/Enum.h"
#include "engine/data/Fields.h"
#include "engine/numbers/BigDouble.h"

// One value, or any between two.
ENUM(MinMaxRandomState, scalar, twoScalars)

// A setting for which a data file may give one value, or a range to draw from at every use.
template <class Number>
struct MinMaxChoice {
    Number min{}, max{};
    MinMaxRandomState mode = MinMaxRandomState::scalar;
    FIELDS(min, max, mode)

    MinMaxChoice() = default;
    explicit MinMaxChoice(Number arvo) : min(arvo), max(arvo) {}
    MinMaxChoice(Number min, Number max) : min(min), max(max) {}

    // The value is `max` where only one is wanted.
    Number Arvo() const;
};

struct MinMaxValittava : MinMaxChoice<float> {
    using MinMaxChoice::MinMaxChoice;
    // As a duration: "1m 0s-2m 0s".
    std::string MuotoileKesto() const;
    static MinMaxValittava MinMaxYksi() { return MinMaxValittava(1); }
};
struct MinMaxValittavaDouble : MinMaxChoice<double> {
    using MinMaxChoice::MinMaxChoice;
    static MinMaxValittavaDouble MinMaxYksi() { return MinMaxValittavaDouble(1); }
};
struct MinMaxValittavaBigDouble : MinMaxChoice<BigDouble> {
    using MinMaxChoice::MinMaxChoice;
};
