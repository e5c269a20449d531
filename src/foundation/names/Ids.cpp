#include "foundation/names/Ids.h"

#include <chrono>
#include <random>

#include "engine/app/Clock.h"
#include "engine/numbers/Random.h"

std::string NewGuid() {
    std::random_device random;
    auto part = [&](unsigned mask, unsigned fixed) { return (random() & mask) | fixed; };
    return fmt::format("{:08x}-{:04x}-{:04x}-{:04x}-{:04x}{:08x}", random(), part(0xffff, 0), part(0x0fff, 0x4000),
                       part(0x3fff, 0x8000), part(0xffff, 0), random());
}

std::string Utils::GenerateRandomIDWithPrefix(const std::string& prefix, int postfixLength,
                                              std::string_view generateFromCharacters) {
    std::string id = prefix;
    for (int i = 0; i < postfixLength; ++i) {
        id += generateFromCharacters.at(Random::Range(0, static_cast<int>(generateFromCharacters.size())));
    }
    return id;
}

std::string Utils::GenerateDateTag() {
    using namespace std::chrono;
    auto now = floor<milliseconds>(Clock::UtcNow());
    auto day = floor<days>(now);
    auto year = year_month_day(day).year();
    return fmt::format("{}/{}/{}/{}", (now - day) % 1s / 1ms, (now - day) / 1s,
                       (day - sys_days(year / January / 1)).count() + 1, int(year) - 2000);
}
