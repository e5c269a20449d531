#include "engine/numbers/Random.h"

#include <random>

namespace Random {

SeededRandom& Dice() {
    static SeededRandom dice{std::random_device()()};
    return dice;
}

void Seed(uint64_t seed) {
    Dice() = SeededRandom(seed);
}

}  // namespace Random
