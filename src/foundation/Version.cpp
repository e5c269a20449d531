#include "foundation/Version.h"

#include <charconv>

#include "engine/app/App.h"

std::optional<Version> Version::TryParse(std::string_view text) {
    Version version;
    const char *at = text.data(), *end = at + text.size();
    while (true) {
        unsigned short part;
        auto [next, error] = std::from_chars(at, end, part);
        if (error != std::errc()) return {};
        version.parts.push_back(part);
        if (next == end) break;
        if (*next != '.') return {};
        at = next + 1;
    }
    if (version.parts.size() < 2 || version.parts.size() > 4) return {};
    return version;
}

Version Version::OfThisGame() {
    return TryParse(App::version).value();
}
