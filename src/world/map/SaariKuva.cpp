#include "world/map/SaariKuva.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/TileMap.h"
#include "foundation/Lists.h"
#include "world/MapTileset.h"

DEFINE_COMPONENT(SaariKuva)

namespace {

double FixedDice(int x, int y) {
    return SeededRandom((static_cast<uint64_t>(x) << 32) + static_cast<uint32_t>(y)).Value();
}

// How fertile a place is, from 0 to 1: woods and bare land are some tiles wide, with soft borders.
double Fertility(int x, int y) {
    constexpr int wide = 4;
    int left = x / wide, low = y / wide;
    double right = x % wide / double(wide), up = y % wide / double(wide);
    double lower = std::lerp(FixedDice(left, low), FixedDice(left + 1, low), right);
    double upper = std::lerp(FixedDice(left, low + 1), FixedDice(left + 1, low + 1), right);
    double fertility = std::lerp(lower, upper, up) + 0.4 * (FixedDice(-x, y) - 0.5);
    return 1 - std::abs(1 - std::abs(fertility));  // beyond an end it turns back
}

// Never the same picture as on the tiles beside it that have one already.
Asset<Sprite> GrowthAt(int x, int y, double fertility, const std::vector<Asset<Sprite>>& pictures, const TileMap& map) {
    if (pictures.empty()) return {};
    const int count = static_cast<int>(pictures.size()), towardsMiddle = fertility < 0.5 ? 1 : -1;
    int picture = static_cast<int>(fertility * count);
    for (int neighbour = 0; neighbour < 2; ++neighbour) {
        const Asset<Sprite>& drawn = GetSafe(pictures, picture);
        if (drawn == map.Tile(x - 1, y) || drawn == map.Tile(x, y - 1)) picture += towardsMiddle;
    }
    return GetSafe(pictures, picture);
}

constexpr int INNER_LAND = 4;

}  // namespace

void SaariKuva::Piirra(const Grid<int>& tiles, const MapTileset& tileset) {
    // Each island has woods of its own.
    const Vector2 corner = Object().Position().XY();
    const int left = std::abs(int(corner.x)), low = std::abs(int(corner.y));
    for (TileMap* map : {&*matalikko, &*maa, &*kasvusto}) map->SetSize(tiles.Width(), tiles.Height());
    for (int y = 0; y < tiles.Height(); ++y) {
        for (int x = 0; x < tiles.Width(); ++x) {
            int tile = tiles.At(x, y);
            if (tile == 0) continue;
            matalikko->SetTile(x, y, tileset.matalikko);
            maa->SetTile(x, y, GetSafe(tileset.maptiles, tile).sprite);
            if (tile != INNER_LAND) continue;
            const double fertility = Fertility(left + x, low + y);
            kasvusto->SetTile(x, y, GrowthAt(x, y, fertility, tileset.kasvusto, *kasvusto));
        }
    }
}

void SaariKuva::AsetaKoriste(const KarttaKoristeAlias& koriste, Vector2 paikka) {
    GameObject& object = GameObject::Make("Koriste", &Object());
    object.SetLocalPosition(paikka);
    Ref<SpriteRenderer> picture = object.Add<SpriteRenderer>();
    picture->order = 1;
    picture->SetSprite(koriste.yleiskuva);
    koristeet.push_back({{paikka, paikka + koriste.mitat}, &object});
}

void SaariKuva::Raivaa(const Box& alue) {
    // Trees that stand just south of it would reach up to it.
    for (int y = static_cast<int>(std::ceil(alue.min.y)) - 1; y <= alue.max.y; ++y) {
        for (int x = static_cast<int>(std::ceil(alue.min.x)); x <= alue.max.x; ++x) kasvusto->SetTile(x, y, {});
    }
    for (const Koriste& koriste : koristeet) {
        if (koriste.alue.Overlaps(alue)) koriste.object->SetActive(false);
    }
}
