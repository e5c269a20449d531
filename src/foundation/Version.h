#pragma once

#include <compare>
#include <optional>
#include <string_view>
#include <vector>

// A version of the game: "5.4.3", of two to four numbers. "1.9" comes before "1.10", and "1.2" before "1.2.0".
struct Version {
    std::vector<int> parts;

    static std::optional<Version> TryParse(std::string_view text);
    static Version OfThisGame();
    auto operator<=>(const Version&) const = default;
};
