#include "world/map/MapLayout.h"

#include <gtest/gtest.h>

#include <cmath>

#include "engine/numbers/Random.h"
#include "tests/GameHarness.h"
#include "world/map/GameMap.h"
#include "world/map/ReserveObject.h"

namespace {

MapLayout MakeMap(int seed, int industries) {
    Random::Seed(seed);
    MapLayout map(100, 75);
    if (seed == 0) {
        map.LisaaMaanosat();
    } else {
        map.ArvoSaaret(1350);
    }
    map.ArvoErikoisobjektit(industries);
    map.ArvoRakennukset(5, industries);
    map.ArvoAutotJaElaimet(industries);
    map.ArvoLaivat(industries);
    map.ArvoLentokoneet(industries);
    return map;
}

bool IsLand(const Saari& island, float x, float y) {
    const int column = static_cast<int>(x), row = static_cast<int>(y);
    return island.data.Contains(column, row) &&
           SaariUtils::OnkoMaaAlaa(SaariUtils::ToPalapaikka(island.data.At(column, row)));
}

void CheckIsland(const MapLayout& map, const Saari& island) {
    for (int y = 0; y < island.data.Height(); ++y) {
        for (int x = 0; x < island.data.Width(); ++x) {
            if (island.data.At(x, y) == 0) continue;
            ASSERT_EQ(map.tile.At(island.bottomLeftPos.x + x, island.bottomLeftPos.y + y), island.data.At(x, y))
                << "another island lies on it";
        }
    }
    for (std::size_t i = 0; i < island.maaObjektit.size(); ++i) {
        const KarttaObjekti& object = *island.maaObjektit[i];
        const Vector2 foot = object.bottomLeftPos;
        EXPECT_TRUE(IsLand(island, std::floor(foot.x), foot.y)) << EnumName(object.tyyppi);
        if (object.IsLiikkuva()) {
            EXPECT_TRUE(IsLand(island, std::floor(foot.x + object.mitat.x - 1), foot.y)) << "drives into the sea";
        }
        if (object.tyyppi == KarttaObjTyyppi::ReserveObject) {
            EXPECT_TRUE(IsLand(island, std::round(foot.x - 1.7f), foot.y - 2)) << "a reserve stands in the sea";
            EXPECT_TRUE(IsLand(island, std::round(foot.x + 1.7f), foot.y - 2)) << "a reserve stands in the sea";
        }
        for (std::size_t k = 0; k < i; ++k) {
            if (object.IsLiikkuva() || island.maaObjektit[k]->IsLiikkuva()) continue;
            EXPECT_FALSE(object.Overlaps(*island.maaObjektit[k]));
        }
    }
}

TEST(MapLayout, IsSoundWithEverySeed) {
    GameHarness game{{.scene = "Gallery"}};
    for (int seed = 0; seed < 200; ++seed) {
        SCOPED_TRACE(seed);
        const int industries = 5 + seed % 6;
        const MapLayout map = MakeMap(seed, industries);
        EXPECT_NEAR(map.KokonaisMaaAla(), 1350, 200);
        int reserves = 0, offices = 0, buildings = 0, ships = 0, aircraft = 0;
        for (const KarttaObjekti* object : map.AllMapObjects()) {
            reserves += object->tyyppi == KarttaObjTyyppi::ReserveObject;
            offices += object->tyyppi == KarttaObjTyyppi::ToimistoKarttaObjekti;
            buildings += object->IsMaaObjekti() && !object->IsLiikkuva();
            ships += object->IsMeriObjekti();
            aircraft += object->IsLentavaObjekti();
        }
        EXPECT_EQ(reserves, industries);
        EXPECT_EQ(offices, 1);
        EXPECT_GT(buildings, 150);
        EXPECT_GT(ships, 50);
        EXPECT_GT(aircraft, 50);
        for (const Saari& island : map.saaret) CheckIsland(map, island);
        for (const auto& ship : map.meri.objektit) {
            const Vector2 start = ship->bottomLeftPos;
            for (float x = start.x - 0.2f; x < start.x + ship->mitat.x - 0.75f; x += 0.5f) {
                ASSERT_EQ(map.tile.At(static_cast<int>(std::round(x)), static_cast<int>(start.y)), 0)
                    << "a ship runs ashore";
            }
        }
        const auto order = map.Kasvujarjestys();
        const Vector2 office = order.at(KarttaObjTyyppi::ToimistoKarttaObjekti).front()->bottomLeftPos;
        const KarttaObjekti& firstHouse = *order.at(KarttaObjTyyppi::Rakennus).front();
        EXPECT_LT((firstHouse.bottomLeftPos - office).Length(), 5) << "the town begins elsewhere";
        if (HasFailure()) return;
    }
}

TEST(MapLayout, RefusesIslandsWithoutRoom) {
    MapLayout map(6, 6);
    EXPECT_FALSE(map.LisaaSaariSatunnaiseenPaikkaan(Grid<int>(7, 3, 4))) << "wider than the map";
    map.LisaaSaari(Grid<int>(5, 5, 4), {0, 0});
    EXPECT_FALSE(map.LisaaSaariSatunnaiseenPaikkaan(Grid<int>(2, 2, 4)));
    EXPECT_EQ(map.saaret.size(), 1u);
}

TEST(GameMap, LetsNewGenerationsTakeOver) {
    struct Case {
        int generation, most;
        float progress;
        std::map<int, int> expected;
    };
    const Case cases[] = {
        {1, 25, 0, {{1, 0}}},
        {1, 25, 0.04f, {{1, 1}}},                        // the first level shows one building
        {1, 25, 1, {{1, 13}}},                           // and the last one half of them
        {2, 25, 0, {{1, 12}, {2, 0}}},                   //
        {5, 50, 1, {{5, 26}, {4, 12}, {3, 7}, {2, 5}}},  // the oldest are gone
        {5, 50, 0, {{5, 0}, {4, 25}, {3, 12}, {2, 7}}},  //
        {2, 0, 0.5f, {{1, 0}, {2, 0}}},                  // a map without room
    };
    for (const Case& c : cases) {
        EXPECT_EQ(GameMap::SpawnDistribution(c.generation, c.most, c.progress), c.expected)
            << c.generation << " " << c.progress;
    }
}

}  // namespace
