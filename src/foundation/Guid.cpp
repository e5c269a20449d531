#include "foundation/Guid.h"

#include <random>

std::string NewGuid() {
    std::random_device random;
    auto part = [&](unsigned mask, unsigned fixed) { return (random() & mask) | fixed; };
    return fmt::format("{:08x}-{:04x}-{:04x}-{:04x}-{:04x}{:08x}", random(), part(0xffff, 0), part(0x0fff, 0x4000),
                       part(0x3fff, 0x8000), part(0xffff, 0), random());
}
