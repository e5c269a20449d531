#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "ui/MinMax.h"

// Small helpers that belong to no room of their own.
namespace Utils {

// `n` whole numbers spread evenly from `start` to `end`; fewer if there aren't as many between them.
std::vector<int> DistributeEvenly(int start, int end, int n);
// The value that lies in the second range where `val` lies in the first, and never outside. The second may fall.
float GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange);

std::string GenerateRandomIDWithPrefix(
    const std::string& prefix, int postfixLength,
    std::string_view generateFromCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789");
// The present moment, as short as it gets: "125/48723/288/24".
std::string GenerateDateTag();

}  // namespace Utils
