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

// Curves that are asked for by name.
float Linear(float t, float b, float c, float d);
float QuadrEasingIn(float t, float b, float c, float d);
float CubicEasingOut(float t, float b, float c, float d);
float QuarticEasingOut(float t, float b, float c, float d);
float SinEasingIn(float t, float b, float c, float d);
// As steep as `exp` says: 1 is linear, 2 as QuadrEasingIn.
float CustomEaseIn(float t, float b, float c, float d, float exp);

}  // namespace EasingEquations
