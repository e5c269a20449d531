#include "foundation/numbers/EasingEquations.h"

namespace {

using namespace EasingEquations;

TEST(Easing, EveryCurveLeadsFromStartToEnd) {
    for (const auto& [name, number] : NamesOf(Easing{}).All()) {
        Easing easing = static_cast<Easing>(number);
        float start = easing == Easing::Instant ? 30.0f : 10.0f;
        // Elastic curves begin with a tiny swing.
        EXPECT_NEAR(Ease(easing, 0, 10, 20, 4), start, 20 / 1024.0) << name;
        EXPECT_NEAR(Ease(easing, 4, 10, 20, 4), 30, 1e-5) << name;
    }
}

TEST(Easing, HasItsOwnShape) {
    struct {
        Easing easing;
        float time, share;
    } cases[] = {
        {Easing::Linear, 0.25f, 0.25f},
        {Easing::QuadrIn, 0.5f, 0.25f},
        {Easing::QuadrOut, 0.5f, 0.75f},
        {Easing::CubicIn, 0.5f, 0.125f},
        {Easing::CubicOut, 0.5f, 0.875f},
        {Easing::SineIn, 0.5f, 0.29289f},
        {Easing::SineOut, 0.5f, 0.70711f},
        {Easing::QuintIn, 0.5f, 0.03125f},
        {Easing::QuintOut, 0.5f, 0.96875f},
        {Easing::QuardInOut, 0.25f, 0.125f},
        {Easing::QuardInOut, 0.75f, 0.875f},
        {Easing::CubicInOut, 0.25f, 0.0625f},
        {Easing::SineInOut, 0.25f, 0.14645f},
        {Easing::QuintInOut, 0.25f, 0.015625f},
        // The published formulas, worked out.
        {Easing::ElasticIn, 0.5f, -0.015625f},
        {Easing::ElasticOut, 0.5f, 1.015625f},
        {Easing::ElasticInOut, 0.25f, 0.01197f},
        {Easing::ElasticInOut, 0.75f, 0.98803f},
        {Easing::BounceOut, 1 / 2.75f, 1},
        {Easing::BounceOut, 1.5f / 2.75f, 0.75f},
        {Easing::BounceOut, 2.5f / 2.75f, 1},
        {Easing::BounceIn, 1 - 1.5f / 2.75f, 0.25f},
        {Easing::BounceInOut, 0.75f, 0.8828125f},
    };
    for (const auto& c : cases) EXPECT_NEAR(Ease(c.easing, c.time, 0, 1, 1), c.share, 1e-4) << EnumName(c.easing);
    EXPECT_NEAR(QuarticEasingOut(1, 0, 1, 2), 0.9375, 1e-6);
    EXPECT_NEAR(CustomEaseIn(1, 0, 1, 2, 3), 0.125, 1e-6);
}

TEST(Easing, LargeAmountsKeepTheirDigits) {
    double coins = 123456789012.0;
    EXPECT_EQ(Ease(Easing::CubicOut, 1, 0.0, coins, 1), coins);
    EXPECT_EQ(Ease(Easing::QuadrIn, 1, 1.0, 8.0, 2), 5);
    EXPECT_EQ(Ease(Easing::Linear, 0, 3, 5, 0, true), 3);
}

}  // namespace
