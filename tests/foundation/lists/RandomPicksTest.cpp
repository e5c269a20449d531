#include <set>

#include "foundation/lists/ChanceTable.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/names/NameGenerator.h"
#include "tests/ExpectError.h"

using testing::AllOf;
using testing::Each;
using testing::ElementsAre;
using testing::Ge;
using testing::IsEmpty;
using testing::Le;
using testing::MatchesRegex;
using testing::SizeIs;
using testing::UnorderedElementsAre;

namespace {

struct Prize {
    std::string name;
    float weight;

    float Weight() const { return weight; }
    const std::string& ToString() const { return name; }
};

// How often each one comes up, in hundredths.
template <class Draw>
std::map<std::string, int> Shares(Draw draw) {
    Random::Seed(1);
    std::map<std::string, double> counts;
    for (int i = 0; i < 20000; ++i) counts[draw()] += 0.005;
    std::map<std::string, int> shares;
    for (const auto& [name, count] : counts) shares[name] = static_cast<int>(std::round(count));
    return shares;
}

TEST(RandomPicks, DrawByWeight) {
    std::vector<Prize> prizes{{"never", 0}, {"coins", 1}, {"gold", 3}};
    auto shares = Shares([&] { return GetRandomFromWeights(prizes).name; });
    EXPECT_EQ(shares.count("never"), 0u);
    EXPECT_NEAR(shares["gold"], 75, 2);
    EXPECT_EQ(GetRandomFromWeights(std::vector<Prize>{{"first", 0}, {"second", 0}}).name, "first");
}

TEST(RandomPicks, LeaveOutWhatTheyMust) {
    std::vector<int> numbers{5, 6, 7};
    for (int i = 0; i < 20; ++i) {
        EXPECT_EQ(GetRandomExceptIndexes(numbers, std::vector<int>{0, 2}), 6);
        EXPECT_EQ(GetRandomExcept(numbers, std::vector<int>{5, 7}), 6);
        EXPECT_THAT(GetRandomUniques(numbers, 3), UnorderedElementsAre(5, 6, 7));
    }
    ExpectError("Cannot return 4 unique elements from a sequence with 3 elements");
    EXPECT_THAT(GetRandomUniques(numbers, 4), IsEmpty());
    ExpectError("No available elements after excluding indexes.");
    EXPECT_EQ(GetRandomExceptIndexes(numbers, std::vector<int>{0, 1, 2}), 0);
}

TEST(RandomPicks, ShuffleIntoEveryOrder) {
    std::set<std::vector<int>> orders;
    for (int i = 0; i < 200; ++i) {
        std::vector<int> numbers{1, 2, 3};
        Shuffle(numbers);
        orders.insert(numbers);
    }
    EXPECT_THAT(orders, SizeIs(6));
}

TEST(RandomPicks, SplitWithoutLosingAnything) {
    struct {
        int items, parts, min, least;
    } cases[] = {{10, 3, 2, 2}, {10, 3, 4, 0}, {1000000000, 7, 1000, 1000}, {3, 3, 1, 1}, {0, 0, 0, 0}};
    for (const auto& c : cases) {
        std::vector<std::vector<int>> splits{RandomDistribution(c.items, c.parts, c.min)};
        if (c.items < 100) splits.push_back(RandomDistributionBalanced(c.items, c.parts, c.min));
        for (const auto& parts : splits) {
            EXPECT_THAT(parts, SizeIs(c.parts));
            EXPECT_THAT(parts, Each(Ge(c.least)));
            EXPECT_EQ(std::accumulate(parts.begin(), parts.end(), 0), c.items);
        }
    }
}

TEST(ChanceTable, SharesWhatConstantChancesLeave) {
    std::vector<Prize> constant{{"A", 0.1f}}, weights{{"B", 1}, {"C", 3}};
    ChanceTable table(weights, constant);
    EXPECT_EQ(table.GetProbabilityFullString(), "C: 67.50 %\nB: 22.50 %\nA: 10.00 %");
    auto shares = Shares([&] { return table.GetRandom().name; });
    EXPECT_NEAR(shares["A"], 10, 2);
    EXPECT_NEAR(shares["C"], 67, 2);

    std::vector<Prize> halves(2, {"half", 0.5f}), tooMuch{{"D", 0.7f}, {"E", 0.5f}}, none;
    ChanceTable noRest(none, halves);
    ExpectError("Sum of constant chanches needs to be <= 1!");
    ChanceTable overfull(weights, tooMuch);
    EXPECT_NEAR(Shares([&] { return overfull.GetRandom().name; })["E"], 30, 2);
    ExpectError("Table needs at least one weighted item!");
    ChanceTable empty(none);
    EXPECT_EQ(empty.GetRandom().name, "");
}

TEST(NameGenerator, MakesUpNamesOfAllKinds) {
    Random::Seed(3);
    int catalogued = 0;
    for (int i = 0; i < 1000; ++i) {
        std::string name = NameGenerator::GeneratePlanetName();
        EXPECT_THAT(name, SizeIs(AllOf(Ge(3u), Le(20u))));
        if (name.find('-') == name.npos) continue;
        ++catalogued;
        EXPECT_THAT(name, MatchesRegex("[A-Za-z0-9]+-[1-9][0-9]*[b-n]"));
    }
    EXPECT_NEAR(catalogued, 48, 25);
    EXPECT_THAT(NameGenerator::GenerateIdentifier(), MatchesRegex("[a-z]+_[a-z]+"));
}

}  // namespace
