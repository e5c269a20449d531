#pragma once

#include <limits>
#include <stdexcept>
#include <string>

#include "engine/data/Parsing.h"
#include "engine/numbers/BigDouble.h"

// What a developer has typed into a field. What makes no sense throws, and so changes nothing.
namespace Typed {

inline int WholeNumber(const std::string& text, int least = 0, int most = std::numeric_limits<int>::max()) {
    const std::optional<int> number = ParseNumber<int>(text);
    if (!number || *number < least || *number > most)
        throw std::runtime_error("Failed to parse amount from string: " + text);
    return *number;
}

inline BigDouble Amount(const std::string& text, bool mayBeNegative = false) {
    const std::optional<BigDouble> amount = BigDouble::TryParse(text);
    if (!amount || amount->IsNaN() || amount->IsInfinity() || (*amount < 0 && !mayBeNegative))
        throw std::runtime_error("Failed to parse amount from string: " + text);
    return *amount;
}

}  // namespace Typed
