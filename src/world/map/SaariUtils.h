#pragma once

#include "foundation/lists/Grid.h"

// Which piece of an island a tile shows.
enum class PalaPaikka {
    tyhja,
    alareuna,
    alakulmaRight,
    sivuLeft,
    maa,
    lahti,  // inner land with sea at one corner
    sivuRight,
    ylakulmaLeft,
    ylareuna,
    ylakulmaRight,
    alakulmaLeft
};

// What the numbers of tiles mean. Each piece has several pictures, so that no coast is too even.
namespace SaariUtils {

constexpr int TILE_KINDS = 46;
// With land all around it.
constexpr int INNER_LAND = 4;

// The piece of a tile; anything unknown is open sea.
PalaPaikka ToPalapaikka(int dataInd);
// Corners are mostly water.
bool OnkoMaaAlaa(PalaPaikka pala);
// How many tiles of an island are land.
int SaarenKoko(const Grid<int>& data);
// Luck that a place always has, from 0 to 1: so woods and towns look the same each time they are drawn.
double Arpa(int x, int y);

}  // namespace SaariUtils
