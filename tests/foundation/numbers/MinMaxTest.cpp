#include "foundation/numbers/MinMax.h"

#include "engine/data/Reader.h"
#include "engine/data/Types.h"
#include "foundation/numbers/MinMaxValittava.h"
#include "tests/foundation/NewPlayer.h"

namespace {

TEST(MinMax, MeasuresItsRange) {
    MinMax around(10, 0.2f, 0), clamped(10, 1.5f, 1);
    EXPECT_EQ(around.ToString() + clamped.ToString(), "(8, 12)(1, 25)");
    EXPECT_EQ(MinMax(0, 10).NearestBound(5), 10);
    EXPECT_EQ(MinMax(0, 11).NearestBound(5), 0);
    EXPECT_FALSE(MinMax(5, 1).IsInRange(3));
    EXPECT_EQ(MinMax(8, 1200).GetRangeString(), "8-1,200");
}

TEST(MinMax, CarriesAValueIntoAnotherRange) {
    EXPECT_FLOAT_EQ(Utils::GetRelativeValue(25.5f, {1, 50}, {1, 0.45f}), 0.725f);
    EXPECT_FLOAT_EQ(Utils::GetRelativeValue(99, {1, 50}, {1, 0.45f}), 0.45f);
}

TEST(MinMax, DrawsWithinItsBounds) {
    std::set<int> without, with;
    MinMaxValittava one(2, 5), any;
    Reader reader("range");
    TypeOf<MinMaxValittava>().Read(DataNode::Parse(R"({"min": 2, "max": 5, "mode": "twoScalars"})"), &any, reader);
    MinMaxVector2 box(0, 1, 5, 6);
    for (int i = 0; i < 100; ++i) {
        without.insert(MinMaxInt(1, 3).RandomValue());
        with.insert(MinMaxInt(1, 3).RandomRealValue());
        EXPECT_EQ(one.Arvo(), 5);
        EXPECT_TRUE(MinMax(2, 5).IsInRange(any.Arvo()));
        Vector2 point = box.RandomValue();
        EXPECT_TRUE(MinMax(0, 1).IsInRange(point.x) && MinMax(5, 6).IsInRange(point.y));
    }
    EXPECT_THAT(without, testing::ElementsAre(1, 2));
    EXPECT_THAT(with, testing::ElementsAre(1, 2, 3));
    EXPECT_NE(any.Arvo(), any.Arvo());
}

using MinMaxTexts = NewPlayer;
TEST_F(MinMaxTexts, NameADuration) {
    MinMaxValittava duration(60, 120);
    EXPECT_EQ(duration.MuotoileKesto(), "2m 0s");
    duration.mode = MinMaxRandomState::twoScalars;
    EXPECT_EQ(duration.MuotoileKesto(), "1m 0s-2m 0s");
}

}  // namespace
