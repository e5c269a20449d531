#include "foundation/numbers/Numbers.h"

using testing::ElementsAre;

namespace {

TEST(Numbers, AreRoundedForPeople) {
    struct {
        double value;
        int tenth;
        double rounded;
    } cases[] = {{25, 1, 20}, {35, 1, 40}, {0.125, -2, 0.12}, {1234, 2, 1200}, {0.5, 0, 0}};
    for (const auto& c : cases) EXPECT_NEAR(RoundToTenth(c.value, c.tenth), c.rounded, 1e-12);
    struct {
        float seconds, rounded;
    } times[] = {{15, 20}, {25, 20}, {3599, 3600}, {3900, 3600}, {4500, 4800}};
    for (const auto& c : times) EXPECT_EQ(RoundTimeToTenth(c.seconds), c.rounded);
    EXPECT_EQ(WholePart(25 * 1.4f), 35);
    EXPECT_EQ(WholePart(34.9), 34);
    EXPECT_EQ(WholePart(1166400), 1166400);
    EXPECT_FLOAT_EQ(ClampPercentageToMin(0, 0.1f), 0.1f);
    EXPECT_FLOAT_EQ(ClampPercentageToMin(0.5f, 0.1f), 0.55f);
}

TEST(Numbers, SpreadNumbersEvenly) {
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 3), ElementsAre(0, 5, 10));
    EXPECT_THAT(Utils::DistributeEvenly(10, 0, 3), ElementsAre(10, 5, 0));
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 4), ElementsAre(0, 3, 6, 10));
    EXPECT_THAT(Utils::DistributeEvenly(0, 10, 1), ElementsAre(5));
    EXPECT_THAT(Utils::DistributeEvenly(0, 2, 5), ElementsAre(0, 1, 2));
    EXPECT_THAT(Utils::DistributeEvenly(5, 9, 0), ElementsAre());
}

TEST(Numbers, ThrowThingsOntoTheirTarget) {
    // Where such a throw is when it has come as far as the target.
    auto heightAt = [](float way, Vector2 speed) {
        float time = way / speed.x;
        return speed.y * time - 9.81f / 2 * time * time;
    };
    Vector2 left = Utils::KohteeseenVaadittavaNopeus({5, 1}, {1, 3}, 60);
    EXPECT_LT(left.x, 0);
    EXPECT_NEAR(heightAt(-4, left), 2, 1e-4);
    EXPECT_EQ(Utils::KohteeseenVaadittavaNopeus({5, 1}, {5, 1}, 60), Vector2());
    Vector3 back = Utils::KohteeseenVaadittavaNopeus2({0, 0, 0}, {3, -1, -4}, 45);
    EXPECT_NEAR(back.x / back.z, -0.75f, 1e-5);
    EXPECT_NEAR(heightAt(3, {back.x, back.y}), -1, 1e-4);
}

}  // namespace
