#include "foundation/Utils.h"

#include <chrono>
#include <cstdlib>

#include "engine/app/Clock.h"
#include "engine/numbers/Random.h"
#include "foundation/Numbers.h"

namespace Utils {

std::vector<int> DistributeEvenly(int start, int end, int n) {
    int range = std::abs(end - start);
    n = std::clamp(n, 0, range + 1);
    if (n == 1) return {(start + end) / 2};
    std::vector<int> numbers(n);
    for (int i = 0; i < n; ++i) numbers[i] = static_cast<int>(start + (double(end) - start) * i / (n - 1));
    return numbers;
}

float GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange) {
    return toCompareRange.SuhteellinenArvo(Clamp01(Normalize01(val, valRange.min, valRange.max)));
}

std::string GenerateRandomIDWithPrefix(const std::string& prefix, int postfixLength,
                                       std::string_view generateFromCharacters) {
    std::string id = prefix;
    for (int i = 0; i < postfixLength; ++i) {
        id += generateFromCharacters.at(Random::Range(0, static_cast<int>(generateFromCharacters.size())));
    }
    return id;
}

std::string GenerateDateTag() {
    using namespace std::chrono;
    auto now = floor<milliseconds>(Clock::UtcNow());
    auto day = floor<days>(now);
    auto year = year_month_day(day).year();
    return fmt::format("{}/{}/{}/{}", (now - day) % 1s / 1ms, (now - day) / 1s,
                       (day - sys_days(year / January / 1)).count() + 1, int(year) - 2000);
}

}  // namespace Utils
