#pragma once

#include <stdexcept>
#include <string>

#include "engine/numbers/BigDouble.h"
#include "foundation/Parsing.h"

// What a developer has typed into a field. What makes no sense throws, and so changes nothing.
namespace Typed {

inline int WholeNumber(const std::string& text, int least = 0) {
    const std::optional<int> number = ParseNumber<int>(text);
    if (!number || *number < least) throw std::runtime_error("Failed to parse amount from string: " + text);
    return *number;
}

inline BigDouble Amount(const std::string& text) {
    const std::optional<BigDouble> amount = BigDouble::TryParse(text);
    if (!amount || amount->IsNaN() || amount->IsInfinity())
        throw std::runtime_error("Failed to parse amount from string: " + text);
    return *amount;
}

}  // namespace Typed
