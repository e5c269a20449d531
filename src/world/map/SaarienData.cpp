#include "world/map/SaarienData.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/data/Asset.h"
#include "engine/numbers/Random.h"
#include "foundation/lists/RandomPicks.h"
#include "world/map/SaariUtils.h"

namespace {

const DataFile<SaarienData> islands("map/islands");

// The tile indexes that show one piece of an island: the first one, and four more of the same piece.
struct TilePiece {
    int first = 0, others = 0;
};

// By which corners of the tile are land: 1 for the upper left, 2 for the upper right, 4 for the lower left, 8 for the
// lower right one. Nothing is drawn for two opposite corners.
constexpr int TOUCHING = -1;
constexpr TilePiece PIECES[] = {
    {0},     {2, 15},    {10, 11},   {1, 19},  // sea, the lower corners, and the lower edge
    {9, 31}, {6, 39},    {TOUCHING}, {44},     // the upper right corner, the right side, and a bay in the lower right
    {7, 27}, {TOUCHING}, {3, 35},    {45},     // the upper left corner, the left side, and a bay in the lower left
    {8, 23}, {5},        {43},       {4},      // the upper edge, bays in the upper right and left, and inner land
};

}  // namespace

void SaariData::Complete() {
    int leveys = 0, korkeus = static_cast<int>(piirros.size());
    for (const std::string& row : piirros) leveys = std::max(leveys, static_cast<int>(row.size()));
    // Points are counted from the upper left one; around them there is sea.
    auto land = [&](int x, int y) {
        return y >= 0 && y < korkeus && x >= 0 && x < static_cast<int>(piirros[y].size()) && piirros[y][x] == '#';
    };
    data = Grid<int>(leveys + 1, korkeus + 1);
    SeededRandom dice(static_cast<uint64_t>(leveys) * 1000 + korkeus);
    for (int y = 0; y <= korkeus; ++y) {
        for (int x = 0; x <= leveys; ++x) {
            int corners = land(x - 1, y - 1) + 2 * land(x, y - 1) + 4 * land(x - 1, y) + 8 * land(x, y);
            const TilePiece& piece = PIECES[corners];
            if (piece.first == TOUCHING) {
                Log::Error("An island touches itself by a corner only, at column {} of row {}", x, y);
                continue;
            }
            int other = piece.others > 0 ? dice.Range(0, 5) : 0;
            data.At(x, korkeus - y) = other > 0 ? piece.others + other - 1 : piece.first;
        }
    }
    koko = SaariUtils::SaarenKoko(data);
}

void SaarienData::Complete() {
    for (SaariData& saari : data) saari.Complete();
}

const SaarienData& SaarienData::Saaret() {
    return *islands;
}

const SaariData& SaarienData::HaeSatunnainenSaari() const {
    return GetRandom(data);
}
