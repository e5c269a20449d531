#pragma once

#include "engine/numbers/BigDouble.h"

#include <cmath>
#include <concepts>
#include <cstdint>

// A row of random numbers that is the same for the same seed, on every machine.
class SeededRandom {
public:
    explicit SeededRandom(uint64_t seed) : state(seed) {}

    // From 0 to 1, both included.
    double Value() { return double(Next() >> 11) / double((uint64_t(1) << 53) - 1); }
    // Both ends included.
    template <std::floating_point T>
    T Range(T min, T max) {
        return T(std::lerp(double(min), double(max), Value()));
    }
    BigDouble Range(BigDouble min, BigDouble max) { return min + (max - min) * Value(); }
    // Without `max`, so that a list's size can stand there; `min` where the two are equal.
    int Range(int min, int max) { return max <= min ? min : int(min + int64_t(Next() % uint64_t(int64_t(max) - min))); }

private:
    // SplitMix64: neighbouring seeds, such as levels, give rows that have nothing in common.
    uint64_t Next() {
        uint64_t bits = state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }

    uint64_t state;
};

// The game's own dice, for all that need not come out the same again. For the main thread.
namespace Random {

// Starts them anew; a test that wants the same game twice gives the same seed.
void Seed(uint64_t seed);
SeededRandom& Dice();

inline double Value() {
    return Dice().Value();
}
template <class T>
T Range(T min, T max) {
    return Dice().Range(min, max);
}

}  // namespace Random
