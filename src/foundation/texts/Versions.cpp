#include "foundation/texts/Versions.h"

#include <stdexcept>

#include "engine/app/App.h"
#include "engine/data/Parsing.h"

std::optional<std::vector<int>> Utils::PartsOfVersion(std::string_view text) {
    std::vector<int> parts;
    for (std::string_view part : Split(text, '.')) parts.push_back(ParseNumber<int>(part).value_or(-1));
    if (parts.size() < 2 || parts.size() > 4 || std::ranges::min(parts) < 0) return {};
    return parts;
}

int Utils::VertaileVersioita(std::string_view versioA, std::string_view versioB) {
    const auto parts = [](std::string_view text) {
        if (auto known = PartsOfVersion(text)) return *known;
        throw std::invalid_argument(fmt::format("\"{}\" is no version", text));
    };
    const auto order = parts(versioA) <=> parts(versioB);
    return order < 0 ? -1 : order > 0;
}

int Utils::VertaileNykyistaVersiotaVersioon(std::string_view versionro) {
    return VertaileVersioita(App::version, versionro);
}
