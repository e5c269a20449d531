#pragma once

#include <charconv>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/numbers/Geometry.h"

// Takes apart the texts that saves and data files hold. What is given out lies in the text itself, and lasts as long.

// Without the blanks and line breaks around it.
inline std::string_view Trim(std::string_view text) {
    constexpr const char* blanks = " \t\r\n";
    std::size_t first = text.find_first_not_of(blanks);
    return first == text.npos ? std::string_view() : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

// "a", "" and "b" from "a||b".
inline std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    std::size_t start = 0;
    for (std::size_t end; (end = text.find(separator, start)) != text.npos; start = end + 1)
        parts.push_back(text.substr(start, end - start));
    parts.push_back(text.substr(start));
    return parts;
}

// None if the text is anything but one such number.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    text = Trim(text);
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number;
    const char* end = text.data() + text.size();
    auto [stop, error] = std::from_chars(text.data(), end, number);
    if (error != std::errc() || stop != end) return {};
    return number;
}

// "#24F668", or with its opacity "#24F66880".
inline std::optional<Color> ParseHexColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return {};
    std::uint32_t value = 0;
    auto [stop, error] = std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
    if (error != std::errc() || stop != text.data() + text.size()) return {};
    return Color::Hex(text.size() == 7 ? value << 8 | 255 : value);
}
