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
    return std::lerp(lower, upper, up) + 0.4 * (FixedDice(-x, y) - 0.5);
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
            if (tile == INNER_LAND && !tileset.kasvusto.empty())
                kasvusto->SetTile(
                    x, y, GetSafe(tileset.kasvusto, int(Fertility(left + x, low + y) * tileset.kasvusto.size())));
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
    for (int y = static_cast<int>(std::ceil(alue.min.y)); y <= alue.max.y; ++y) {
        for (int x = static_cast<int>(std::ceil(alue.min.x)); x <= alue.max.x; ++x) kasvusto->SetTile(x, y, {});
    }
    for (const Koriste& koriste : koristeet) {
        if (koriste.alue.Overlaps(alue)) koriste.object->SetActive(false);
    }
}
