#include "mine/ExpLevelContent.h"

#include "engine/data/Reader.h"
#include "tests/ExpectError.h"
#include "tests/foundation/NewPlayer.h"

namespace {

class UpgradeCurve : public NewPlayer {};

ExpLevelContent Curve(const std::string& json) {
    ExpLevelContent curve;
    Reader reader("curve");
    TypeOf<ExpLevelContent>().Read(DataNode::Parse(json), &curve, reader);
    return curve;
}

TEST_F(UpgradeCurve, PricesRiseInThreeWays) {
    struct {
        const char* json;
        double level1, level4, firstThree, nextTwo;
    } cases[] = {
        {R"({"basePrice": 10, "multiplier": 1.15})", 10, 15.20875, 34.725, 32.6988125},
        {R"({"basePrice": 10, "multiplier": 1})", 10, 10, 30, 20},
        {R"({"hintalaskenta": "lineaarinen", "basePrice": 10, "lisays": 5})", 10, 25, 45, 55},
        {R"({"hintalaskenta": "potenssi", "basePrice": 10, "multiplier": 2})", 10, 19, 35, 45},
    };
    for (const auto& c : cases) {
        ExpLevelContent curve = Curve(c.json);
        EXPECT_NEAR(curve.PriceOfLevel(1).ToDouble(), c.level1, 1e-9) << c.json;
        EXPECT_NEAR(curve.PriceOfLevel(4).ToDouble(), c.level4, 1e-9) << c.json;
        EXPECT_NEAR(curve.PriceOfLevels(0, 3).ToDouble(), c.firstThree, 1e-9) << c.json;
        EXPECT_NEAR(curve.PriceOfLevels(3, 2).ToDouble(), c.nextTwo, 1e-9) << c.json;
        EXPECT_EQ(curve.PriceOfLevels(3, 0), 0) << c.json;
    }
}

TEST_F(UpgradeCurve, FullMilestonesChangeWhatLevelsAdd) {
    ExpLevelContent curve = Curve(R"({"maxLvl": 20, "milestoneType": "localFull", "milestone": [
        {"vaadittavaLvl": 0, "increment": 1}, {"vaadittavaLvl": 10, "increment": 2, "bonus": 5}]})");
    for (auto [level, etu] : {std::pair{0, 0}, {5, 5}, {10, 15}, {15, 25}}) EXPECT_EQ(curve.EtuOfLevel(level), etu);
    EXPECT_EQ(curve.EtuIncrementSeuraavaanLeveliin(9), 6);
    EXPECT_FLOAT_EQ(curve.ProsenttiNextMilestone(15), 0.5f);
}

TEST_F(UpgradeCurve, SimpleMilestonesMultiply) {
    ExpLevelContent curve = Curve(R"({"maxLvl": 100, "yksikkoEtu": 1, "milestoneType": "localSimple",
        "milestoneSimple": {"milestones": [{"vaadittuLvl": 10, "etukerroin": 2}, {"vaadittuLvl": 25, "etukerroin": 2},
                                           {"vaadittuLvl": 50, "etukerroin": 3}]}})");
    struct {
        int level, etu, toNext;
        float share;
    } cases[] = {{5, 5, 5, -1 / 3.0f}, {9, 9, 1, -1 / 15.0f}, {10, 20, 15, 0},  {12, 24, 13, 2 / 15.0f},
                 {30, 120, 70, 0.2f},  {60, 720, 40, 0.2f},   {100, 1200, 0, 1}};
    for (const auto& c : cases) {
        EXPECT_EQ(curve.EtuOfLevel(c.level), c.etu);
        EXPECT_EQ(curve.LevelsToNextMilestone(c.level), c.toNext);
        EXPECT_FLOAT_EQ(curve.ProsenttiNextMilestone(c.level), c.share);
    }
}

TEST_F(UpgradeCurve, WithoutMilestonesItIsInvalidButHarmless) {
    ExpLevelContent curve = Curve(R"({"baseEtu": 1, "yksikkoEtu": 2, "milestoneType": "preset"})");
    EXPECT_FALSE(curve.IsValidMilestone());
    ExpectError("Milestone error!");
    EXPECT_EQ(curve.EtuOfLevel(3), 7);
    ExpectError("Milestone error!");
    EXPECT_EQ(curve.LevelsToNextMilestone(3), 997);
    EXPECT_TRUE(Curve("{}").IsValidMilestone());
}

}  // namespace
