#include "foundation/texts/Colorize.h"

#include <algorithm>
#include <cmath>

const Colorize Colorize::Orange("#FFA500");
const Colorize Colorize::Red(Color{1, 0, 0});
const Colorize Colorize::Yellow(Color{1, 0.92156863f, 0.015686275f});
const Colorize Colorize::Green(Color{0, 1, 0});
const Colorize Colorize::Blue(Color{0, 0, 1});
const Colorize Colorize::Cyan(Color{0, 1, 1});
const Colorize Colorize::Magenta(Color{1, 0, 1});

Colorize::Colorize(Color color) {
    auto byte = [](float share) { return std::clamp(static_cast<int>(std::nearbyint(share * 255)), 0, 255); };
    prefix = fmt::format("<color=#{:02X}{:02X}{:02X}>", byte(color.r), byte(color.g), byte(color.b));
}
