#include <array>

#include "engine/numbers/BigDouble.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/ToText.h"
#include "tests/ExpectError.h"

using testing::ElementsAre;

namespace {

const std::vector<std::string> ores{"coal", "iron", "gold"};

TEST(Lists, GiveTheNearestItemForAnyPlace) {
    EXPECT_EQ(GetSafe(ores, 7), "gold");
    EXPECT_EQ(GetSafe(ores, -4), "coal");
    EXPECT_EQ(&GetSafe(ores, 1), &ores[1]);
    ExpectError("GetSafe index out of bounds: 7, collection length: 3");
    GetSafe(ores, 7, true);
    ExpectError("Collection is empty, returning default!");
    EXPECT_EQ(GetSafe(std::vector<int>(), 0), 0);
    // What comes out of a list that is gone is a copy.
    auto made = [] { return std::vector<std::string>{"a text that is too long to be stored in place"}; };
    const std::string& kept = GetSafe(made(), 0);
    EXPECT_EQ(kept, made()[0]);
}

TEST(Lists, HoldUpToALevelRowByRow) {
    struct Row {
        int upTo;
        std::string size;
    };
    const std::vector<Row> rows{{3, "small"}, {10, "large"}};
    for (auto [level, size] : {std::pair{-1, "small"}, {3, "small"}, {4, "large"}, {11, "large"}}) {
        EXPECT_EQ(RowFor(rows, &Row::upTo, level).size, size) << level;
    }
    EXPECT_EQ(FindBy(rows, &Row::size, "large"), &rows[1]);
    EXPECT_EQ(FindBy(rows, &Row::upTo, 4), nullptr);
}

TEST(Lists, GoRoundAtTheirEnds) {
    std::array<int, 4> four{};
    EXPECT_EQ(NextIndexLooping(four, 3), 0);
    EXPECT_EQ(NextIndexLooping(four, 0, false), 3);
    EXPECT_EQ(NextIndexLooping(std::vector<int>(), 2), 3);
}

TEST(Lists, TakeOverWhatAnOlderSaveHas) {
    std::vector<int> levels{7, 7, 7};
    CopyTo(levels, std::vector<int>(), 1);
    EXPECT_THAT(levels, ElementsAre(7, 7, 7));
    CopyTo(levels, std::vector<int>{4, 5}, 1);
    EXPECT_THAT(levels, ElementsAre(4, 5, 1));
}

TEST(ToText, ReadsAsLogsNeedIt) {
    std::vector<std::optional<int>> gaps{1, std::nullopt, 3};
    EXPECT_EQ(ToStringRow(gaps), "[1, null, 3]");
    std::map<std::string, int> counts{{"a", 1}, {"b", 2}};
    EXPECT_EQ(ToText(counts), "[a: 1, b: 2]");
    EXPECT_EQ(ToText(std::vector(counts.begin(), counts.end())), "[[a, 1], [b, 2]]");
    EXPECT_EQ(ToStringColumn(ores), "coal\niron\ngold");
    EXPECT_EQ(ToText(BigDouble(1500)) + ToText(2.5f) + ToText("x"), "15002.5x");
}

}  // namespace
