#include <gmock/gmock.h>

#include "tests/ExpectError.h"
#include "world/map/Maapallosetup.h"
#include "world/map/PlanetGenerationSettings.h"

namespace {

// An island's tiles from north to south, whichever of its pictures each of them has: edges by where the sea is (n, e,
// s, w), corners (a and b in the north, c and d in the south), bays by their corner (1 and 2, 3 and 4), and inner land.
std::vector<std::string> AsSeen(const SaariData& island) {
    const std::string pieces = ".sdw#2eanbcccccddddssssnnnnaaaabbbbwwwweeee143";
    std::vector<std::string> rows;
    for (int y = island.data.Height() - 1; y >= 0; --y) {
        std::string& row = rows.emplace_back();
        for (int x = 0; x < island.data.Width(); ++x) row += pieces.at(island.data.At(x, y));
    }
    return rows;
}

TEST(Islands, HaveTilesWhereTheirCoastIsDrawn) {
    SaariData island{.piirros = {".##.", "####", "##.."}};
    island.Complete();
    EXPECT_THAT(AsSeen(island), testing::ElementsAre(".anb.", "a1#2b", "w#4sd", "csd.."));
    EXPECT_EQ(island.koko, 9) << "corners are no land";

    ExpectError("touches itself");
    SaariData torn{.piirros = {"#.", ".#"}};
    torn.Complete();
}

TEST(Islands, AreManyAndHaveRoomForReserves) {
    int roomy = 0;
    for (const SaariData& island : SaarienData::Saaret().data) {
        EXPECT_GE(island.koko, 15);
        EXPECT_LE(island.koko, 150);
        std::vector<std::string> rows = AsSeen(island);
        auto clear = [&](int left, int top) {
            for (int y = top; y < top + 5; ++y) {
                if (rows[y].substr(left, 6) != "######") return false;
            }
            return true;
        };
        bool found = false;
        for (int top = 0; top + 5 <= island.data.Height(); ++top) {
            for (int left = 0; left + 6 <= island.data.Width(); ++left) found |= clear(left, top);
        }
        roomy += found;
    }
    EXPECT_GE(SaarienData::Saaret().data.size(), 30);
    EXPECT_GE(roomy, 5);
}

// Nobody looks for room for them: they lie where the data says.
TEST(FirstPlanet, HasContinentsWithSeaBetweenThem) {
    const Maapallosetup& planet = Maapallosetup::Maapallo();
    const std::vector<SaariData>& continents = planet.maanosienData->data;
    ASSERT_EQ(planet.maanosienKoord.size(), continents.size());
    const PlanetGenerationSettings settings;
    Grid<int> map(settings.leveys, settings.korkeus);
    int land = 0;
    for (size_t i = 0; i < continents.size(); ++i) {
        const Grid<int>& tiles = continents[i].data;
        land += continents[i].koko;
        for (int y = 0; y < tiles.Height(); ++y) {
            for (int x = 0; x < tiles.Width(); ++x) {
                if (tiles.At(x, y) == 0) continue;
                int mapX = planet.maanosienKoord[i].x + x, mapY = planet.maanosienKoord[i].y + y;
                for (int dx : {-1, 0, 1}) {
                    for (int dy : {-1, 0, 1}) {
                        ASSERT_TRUE(map.Contains(mapX + dx, mapY + dy)) << "continent " << i << " leaves the map";
                        int other = map.At(mapX + dx, mapY + dy);
                        ASSERT_TRUE(other == 0 || other == int(i) + 1) << "continents " << i << ", " << other - 1;
                    }
                }
                map.At(mapX, mapY) = int(i) + 1;
            }
        }
    }
    EXPECT_NEAR(land, settings.maksimiMaaAla, 100);
}

}  // namespace
