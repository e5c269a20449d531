#pragma once

#include <string>

// Makes up names, from the words in assets/data/names.json.
namespace NameGenerator {

// What a planet's name has room for, also one that the player writes.
inline constexpr int LONGEST_NAME = 20;

// "Helioaris Prime" or "Kepler-4711d". A few are planets that exist.
std::string GeneratePlanetName();
// "brave_wolf"
std::string GenerateIdentifier();

}  // namespace NameGenerator
