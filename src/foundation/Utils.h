#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "animation/MinMax.h"
#include "engine/numbers/Geometry.h"
#include "foundation/Grid.h"

// Small helpers that belong to no room of their own.
namespace Utils {

// `n` whole numbers spread evenly from `start` to `end`; fewer if there aren't as many between them.
std::vector<int> DistributeEvenly(int start, int end, int n);
// The value that lies in the second range where `val` lies in the first, and never outside. The second may fall.
float GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange);
// Any value around `frequency`, at most that share of it away.
float RandomFrequency(float frequency, float varianssi);

// The cells of a grid row by row from the bottom, as saves hold them, and back.
std::vector<int> From2Dto1D(const Grid<int>& grid);
Grid<int> From1Dto2D(std::vector<int> array, int dim_x, int dim_y);
// From "1,2,3|4,5,6": rows of numbers. Raises an error for anything else.
Grid<int> StrSplit2D(std::string_view text);
// How many values the longest of such rows has.
int MaxDimensio(const std::vector<std::string>& rows);

// How fast a thing must be thrown to land on its target, if it leaves at that angle to the ground, in degrees.
Vector2 KohteeseenVaadittavaNopeus(Vector2 start, Vector2 target, float angle);
Vector3 KohteeseenVaadittavaNopeus2(Vector3 start, Vector3 target, float angle);

std::string GenerateRandomIDWithPrefix(
    const std::string& prefix, int postfixLength,
    std::string_view generateFromCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789");
// The present moment, as short as it gets: "125/48723/288/24".
std::string GenerateDateTag();

// Two to four numbers, or nothing for what is no version. "1.9" comes before "1.10", and "1.2" before "1.2.0".
std::optional<std::vector<int>> PartsOfVersion(std::string_view text);
// -1 if the first version of the game came before the second, 1 if after it. Raises an error for what is
// no version.
int VertaileVersioita(std::string_view versioA, std::string_view versioB);
int VertaileNykyistaVersiotaVersioon(std::string_view versionro);

}  // namespace Utils
