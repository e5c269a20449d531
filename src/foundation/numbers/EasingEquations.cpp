#include "foundation/numbers/EasingEquations.h"

#include <cmath>
#include <limits>
#include <numbers>

#include "engine/app/Log.h"

namespace EasingEquations {
namespace {

constexpr float pi = std::numbers::pi_v<float>;

// Each curve is known by how it starts: the share of the change that is made at the share u of the time.
float Quadratic(float u) {
    return u * u;
}
float Cubic(float u) {
    return u * u * u;
}
float Quintic(float u) {
    return u * u * u * u * u;
}
float Sine(float u) {
    return 1 - std::cos(u * (pi / 2));
}
// Swings ever wider before it leaves.
float Elastic(float u, float period) {
    float left = u - 1;
    return -std::exp2(10 * left) * std::sin((left - period / 4) * 2 * pi / period);
}
float Elastic(float u) {
    return Elastic(u, 0.3f);
}
float LongElastic(float u) {
    return Elastic(u, 0.45f);
}
// A ball that leaves in ever higher jumps; told from its end, where it falls and comes to rest.
float Bounce(float u) {
    float fallen = 1 - u;
    auto jump = [&](float middle, float height) { return 1 - (7.5625f * Quadratic(fallen - middle) + height); };
    if (fallen < 1 / 2.75f) return jump(0, 0);
    if (fallen < 2 / 2.75f) return jump(1.5f / 2.75f, 0.75f);
    if (fallen < 2.5f / 2.75f) return jump(2.25f / 2.75f, 0.9375f);
    return jump(2.625f / 2.75f, 0.984375f);
}

// The same curve from its end, and one half of each.
float Out(float (*in)(float), float u) {
    return u == 1 ? 1 : 1 - in(1 - u);
}
float InOut(float (*in)(float), float u) {
    return u < 0.5f ? in(2 * u) / 2 : 0.5f + Out(in, 2 * u - 1) / 2;
}

float ShareOf(Easing easing, float u) {
    switch (easing) {
        case Easing::QuadrIn:
            return Quadratic(u);
        case Easing::QuadrOut:
            return Out(Quadratic, u);
        case Easing::QuardInOut:
            return InOut(Quadratic, u);
        case Easing::CubicIn:
            return Cubic(u);
        case Easing::CubicOut:
            return Out(Cubic, u);
        case Easing::CubicInOut:
            return InOut(Cubic, u);
        case Easing::QuintIn:
            return Quintic(u);
        case Easing::QuintOut:
            return Out(Quintic, u);
        case Easing::QuintInOut:
            return InOut(Quintic, u);
        case Easing::SineIn:
            return Sine(u);
        case Easing::SineOut:
            return Out(Sine, u);
        case Easing::SineInOut:
            return InOut(Sine, u);
        case Easing::ElasticIn:
            return Elastic(u);
        case Easing::ElasticOut:
            return Out(Elastic, u);
        case Easing::ElasticInOut:
            return InOut(LongElastic, u);
        case Easing::BounceIn:
            return Bounce(u);
        case Easing::BounceOut:
            return Out(Bounce, u);
        case Easing::BounceInOut:
            return InOut(Bounce, u);
        case Easing::Instant:
            return 1;
        case Easing::Linear:
            break;
    }
    return u;
}

float Duration(float d, bool preventNaN) {
    return d == 0 && preventNaN ? std::numeric_limits<float>::denorm_min() : d;
}

}  // namespace

float Ease(Easing easing, float t, float b, float c, float d, bool preventNaN) {
    return c * ShareOf(easing, t / Duration(d, preventNaN)) + b;
}

double EaseAmount(Easing easing, float t, double b, double c, float d, bool preventNaN) {
    double share = t / Duration(d, preventNaN);
    if (easing == Easing::CubicOut) {
        share = 1 - std::pow(1 - share, 3);
    } else if (easing != Easing::Linear) {
        Log::Warning("Easing {} has not been implemented to type of double!", EnumName(easing));
    }
    return c * share + b;
}

float CustomEaseIn(float t, float b, float c, float d, float exp) {
    return c * std::pow(t / d, exp) + b;
}
float CustomEaseOut(float t, float b, float c, float d, float exp) {
    return c * (1 - std::pow(1 - t / d, exp)) + b;
}
float QuarticEasingOut(float t, float b, float c, float d) {
    return CustomEaseOut(t, b, c, d, 4);
}

}  // namespace EasingEquations
