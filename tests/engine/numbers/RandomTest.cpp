#include "engine/numbers/Random.h"

#include <gmock/gmock.h>

#include <climits>
#include <set>

using testing::ElementsAre;

TEST(Random, DrawsWholeNumbersBelowTheMaximum) {
    SeededRandom random(1);
    std::set<int> drawn;
    for (int i = 0; i < 200; i++) drawn.insert(random.Range(-2, 2));
    EXPECT_THAT(drawn, ElementsAre(-2, -1, 0, 1));
    EXPECT_EQ(random.Range(5, 5), 5);
    for (int i = 0; i < 100; i++) EXPECT_LT(random.Range(INT_MIN, INT_MAX), INT_MAX);
}

TEST(Random, SpreadsRealNumbersFromEndToEnd) {
    SeededRandom random(2);
    float least = 9, most = 0, sum = 0;
    for (int i = 0; i < 10000; i++) {
        float drawn = random.Range(2.f, 4.f);
        least = std::min(least, drawn);
        most = std::max(most, drawn);
        sum += drawn;
    }
    EXPECT_GE(least, 2);
    EXPECT_LE(most, 4);
    EXPECT_NEAR(least, 2, 0.01);
    EXPECT_NEAR(most, 4, 0.01);
    EXPECT_NEAR(sum / 10000, 3, 0.05);

    BigDouble low(1, 500), high(3, 500), amount = random.Range(low, high);
    EXPECT_TRUE(amount >= low && amount <= high);
}

// The same ore must come at the same place of a level, on every player's device and in every later version.
TEST(Random, RepeatsItsRowForASeed) {
    auto row = [](uint64_t seed) {
        SeededRandom random(seed);
        return std::array{random.Range(0, 100), random.Range(0, 100), random.Range(0, 100), random.Range(0, 100)};
    };
    EXPECT_THAT(row(0), ElementsAre(35, 0, 79, 44));
    EXPECT_NE(row(1), row(2));

    Random::Seed(5);
    int first = Random::Range(0, 1000000);
    Random::Seed(5);
    EXPECT_EQ(Random::Range(0, 1000000), first);
}
