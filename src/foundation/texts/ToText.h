#pragma once

#include <fmt/format.h>

#include <ranges>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/data/Enum.h"

template <class T>
concept Dictionary = requires {
    typename T::mapped_type;
};

template <class Items>
requires(!Dictionary<Items>) std::string ToStringRow(const Items& items, std::string_view separator = ", ");
template <Dictionary Pairs>
std::string ToStringRow(const Pairs& pairs, std::string_view pairSeparator = ", ",
                        std::string_view keyValueSeparator = ": ");

// The text of any value, as logs and the gaps in translated texts show it: what the value says of itself (ToString),
// an enum's name, a list as "[1, 2]", a map as "[a: 1]", a pair as "[a, 1]", a pointer to nothing as "null".
template <class T>
std::string ToText(const T& value) {
    if constexpr (requires { value.ToString(); }) {
        return value.ToString();
    } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
        return std::string(std::string_view(value));
    } else if constexpr (requires { NamesOf(value); }) {
        return std::string(EnumName(value));
    } else if constexpr (requires { value.first, value.second; }) {
        return "[" + ToText(value.first) + ", " + ToText(value.second) + "]";
    } else if constexpr (std::ranges::range<T>) {
        return ToStringRow(value);
    } else if constexpr (requires { *value, static_cast<bool>(value); }) {
        return value ? ToText(*value) : "null";
    } else {
        return fmt::to_string(value);
    }
}

// One line for each item.
template <class Items>
std::string ToStringColumn(const Items& items, std::string_view separator = "\n") {
    std::string column;
    for (bool first = true; const auto& item : items) {
        if (!std::exchange(first, false)) column += separator;
        column += ToText(item);
    }
    return column;
}

// "[1, 2, 3]"
template <class Items>
requires(!Dictionary<Items>) std::string ToStringRow(const Items& items, std::string_view separator) {
    return "[" + ToStringColumn(items, separator) + "]";
}

// "[a: 1, b: 2]", from a map.
template <Dictionary Pairs>
std::string ToStringRow(const Pairs& pairs, std::string_view pairSeparator, std::string_view keyValueSeparator) {
    std::vector<std::string> texts;
    for (const auto& [key, value] : pairs) {
        texts.push_back(ToText(key) + std::string(keyValueSeparator) + ToText(value));
    }
    return ToStringRow(texts, pairSeparator);
}
