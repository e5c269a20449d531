#pragma once

#include <concepts>

#include "engine/data/Enum.h"

// How a movement gathers speed and comes to rest.
ENUM(Easing, Linear, QuadrIn, QuadrOut, CubicIn, CubicOut, SineIn, SineOut, QuintIn, QuintOut, ElasticIn = 20,
     ElasticOut, BounceIn = 24, BounceOut, QuardInOut = 50, CubicInOut, QuintInOut, SineInOut, ElasticInOut,
     BounceInOut, Instant = 100)

// Where a value is at time t that starts at b and changes by c within the duration d.
namespace EasingEquations {

// `preventNaN` allows a duration of 0.
float Ease(Easing easing, float t, float b, float c, float d, bool preventNaN = false);
// For large amounts. Only Linear and CubicOut are made for them.
double EaseAmount(Easing easing, float t, double b, double c, float d, bool preventNaN);
template <std::same_as<double> Amount>
double Ease(Easing easing, float t, Amount b, Amount c, float d, bool preventNaN = false) {
    return EaseAmount(easing, t, b, c, d, preventNaN);
}

// The same curves by name: QuadrEasingIn(t, b, c, d).
struct Curve {
    Easing easing;

    float operator()(float t, float b, float c, float d) const { return Ease(easing, t, b, c, d); }
    template <std::same_as<double> Amount>
    double operator()(float t, Amount b, Amount c, float d) const {
        return Ease(easing, t, b, c, d);
    }
};
constexpr Curve Linear{Easing::Linear}, InstantEasing{Easing::Instant};
constexpr Curve QuadrEasingIn{Easing::QuadrIn}, QuadrEasingOut{Easing::QuadrOut}, QuadrEaseInOut{Easing::QuardInOut};
constexpr Curve CubicEasingIn{Easing::CubicIn}, CubicEasingOut{Easing::CubicOut}, CubicEaseInOut{Easing::CubicInOut};
constexpr Curve QuintEaseIn{Easing::QuintIn}, QuintEaseOut{Easing::QuintOut}, QuintEaseInOut{Easing::QuintInOut};
constexpr Curve SinEasingIn{Easing::SineIn}, SinEasingOut{Easing::SineOut}, SinEaseInOut{Easing::SineInOut};
constexpr Curve ElasticEaseIn{Easing::ElasticIn}, ElasticEaseOut{Easing::ElasticOut};
constexpr Curve ElasticEaseInOut{Easing::ElasticInOut};
constexpr Curve BounceEaseIn{Easing::BounceIn}, BounceEaseOut{Easing::BounceOut}, BounceEaseInOut{Easing::BounceInOut};

// As steep as `exp` says: 1 is linear, 2 as QuadrEasingIn.
float CustomEaseIn(float t, float b, float c, float d, float exp);
float CustomEaseOut(float t, float b, float c, float d, float exp);
float QuarticEasingOut(float t, float b, float c, float d);

}  // namespace EasingEquations
