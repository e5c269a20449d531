#pragma once

#include <vector>

#include "engine/data/Fields.h"

// Balance data that is nothing but a row of numbers, for example one for each level.
template <class Number>
struct NumberArraySO {
    std::vector<Number> array;
    FIELDS(array)

    Number operator[](int index) const { return array.at(index); }
    Number& operator[](int index) { return array.at(index); }
    operator const std::vector<Number>&() const { return array; }
};

struct FloatArraySO : NumberArraySO<float> {};
struct IntArraySO : NumberArraySO<int> {};
