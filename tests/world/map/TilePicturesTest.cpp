#include <gmock/gmock.h>

#include "core/DataControl.h"
#include "engine/data/Template.h"
#include "engine/render/Atlas.h"
#include "engine/render/TileMap.h"
#include "tests/GameHarness.h"
#include "world/map/MapTileset.h"
#include "world/map/SaariKuva.h"

namespace {

constexpr int PIXELS = 100;  // along a tile

// One tile as it is seen, with the empty edges that the atlas leaves out.
class TilePicture {
public:
    explicit TilePicture(const Sprite& sprite)
        : page(Atlas::ReadPage(sprite.page)),
          left(int(std::lround(sprite.drawn.min.x * PIXELS))),
          top(int(std::lround((1 - sprite.drawn.max.y) * PIXELS))) {}

    int At(int x, int y, int channel) const {
        x -= left, y -= top;
        if (x < 0 || y < 0 || x >= page.width || y >= page.height) return 0;
        return page.pixels[(size_t(y) * page.width + x) * 4 + channel];
    }

private:
    Atlas::Page page;
    int left, top;
};

// Which corners of a tile are land: 1 for the upper left, 2 for the upper right, 4 and 8 for the lower ones.
int LandCorners(int tile) {
    constexpr int first[] = {0, 3, 1, 10, 15, 13, 5, 8, 12, 4, 2};
    constexpr int others[] = {2, 1, 3, 12, 8, 4, 10, 5};  // four of each, from 11 on
    constexpr int bays[] = {14, 7, 11};
    return tile <= 10 ? first[tile] : tile < 43 ? others[(tile - 11) / 4] : bays[tile - 43];
}

// Any tile may lie beside any other where the coast goes on: a seam would run across every island.
TEST(TilePictures, FitTogetherOnEveryPlanet) {
    GameHarness game({.scene = "Harness"});
    for (const Asset<MapTileset>& tileset : DataControl::Tilesets().tilesets) {
        std::vector<TilePicture> tiles;
        for (int i = 1; i < 46; ++i) tiles.emplace_back(*tileset->maptiles.at(i).sprite);
        double worst = 0;
        std::string where;
        for (int a = 1; a < 46; ++a) {
            for (int b = 1; b < 46; ++b) {
                int from = LandCorners(a), to = LandCorners(b);
                for (bool beside : {true, false}) {
                    int end = beside ? (from >> 1 & 1) | (from >> 2 & 2) : from >> 2;
                    int begin = beside ? (to & 1) | (to >> 1 & 2) : to & 3;
                    if (end != begin || end == 0) continue;
                    double difference = 0;
                    for (int i = 0; i < PIXELS; ++i) {
                        for (int channel = 0; channel < 4; ++channel) {
                            int last = beside ? tiles[a - 1].At(PIXELS - 1, i, channel)
                                              : tiles[a - 1].At(i, PIXELS - 1, channel);
                            int next = beside ? tiles[b - 1].At(0, i, channel) : tiles[b - 1].At(i, 0, channel);
                            difference += std::abs(last - next) / (4.0 * PIXELS);
                        }
                    }
                    if (difference > worst) {
                        worst = difference;
                        where = fmt::format("{} {} {}", a, beside ? "beside" : "above", b);
                    }
                }
            }
        }
        EXPECT_LT(worst, 3) << tileset->tilesetNimi << ": " << where;
    }
}

TEST(IslandPicture, ShowsItsTilesAndLetsOnlyInnerLandGrow) {
    GameHarness game({.scene = "Harness"});
    const MapTileset& tileset = *DataControl::Tilesets().tilesets.at(3);
    Ref<SaariKuva> island = Template<SaariKuva>("map/Island").Make(nullptr);
    island->Piirra(Grid<int>(3, 2, {1, 1, 0, 4, 6, 0}), tileset);
    auto tile = [&](const char* layer, int x, int y) {
        return island->Object().Find(layer)->Get<TileMap>()->Tile(x, y);
    };
    EXPECT_EQ(tile("Land", 1, 1)->name, "map/lumi/tile-6");
    EXPECT_FALSE(tile("Land", 2, 0));
    EXPECT_TRUE(tile("Shallows", 1, 0));
    EXPECT_FALSE(tile("Shallows", 2, 1));
    EXPECT_TRUE(tile("Growth", 0, 1));
    EXPECT_FALSE(tile("Growth", 0, 0));
}

}  // namespace
