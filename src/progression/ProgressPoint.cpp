#include "progression/ProgressPoint.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

namespace {

// Inside a sentence, where German keeps the capitals of its nouns.
std::string InSentence(const std::string& text) {
    return Localization::CurrentLanguage() == Language::German ? text : ToLower(text);
}

}  // namespace

ProgressPoint::ProgressPoint(std::string_view text) {
    if (std::optional<ProgressPoint> point = TryParse(text)) {
        *this = *point;
    } else if (Split(text, '-').size() != 3) {
        Log::Error("Unlockkohdan splittaus meni pieleen, vaara length!");
    } else {
        Log::Error("\"{}\" is no place", text);
    }
}

std::optional<ProgressPoint> ProgressPoint::TryParse(std::string_view text) {
    std::string digits = ToLower(text);
    std::erase_if(digits, [](char letter) { return letter == 'g' || letter == 'p' || letter == 'l'; });
    std::vector<std::string_view> parts = Split(digits, '-');
    if (parts.size() != 3) return {};
    auto galaxy = ParseNumber<int>(parts[0]), planet = ParseNumber<int>(parts[1]), level = ParseNumber<int>(parts[2]);
    if (!galaxy || !planet || !level) return {};
    return ProgressPoint(*level, *planet - 1, *galaxy - 1);
}

std::strong_ordering ProgressPoint::operator<=>(const ProgressPoint& other) const {
    return std::tie(galaxy, prestige, kaivoslevel) <=> std::tie(other.galaxy, other.prestige, other.kaivoslevel);
}

bool ProgressPoint::IsUnlocked() const {
    return DataControl::PC().OnkoAvattu(*this);
}
bool ProgressPoint::AtCurrentLevel() const {
    return *this == DataControl::PC().CurrentProgressPoint();
}
bool ProgressPoint::AtCurrentPlanet() const {
    return galaxy == DataControl::PC().Galaxy() && prestige == DataControl::PC().Prestige();
}
bool ProgressPoint::IsUnlockedInRange(int startLevel, int endLevel) const {
    return AtCurrentPlanet() && startLevel <= kaivoslevel && kaivoslevel <= endLevel;
}
float ProgressPoint::ProsentuaalinenOsuusPlaneetasta() const {
    return Clamp01(float(kaivoslevel) / DataControl::PC().NextPrestigeLevel());
}

std::string ProgressPoint::SiistiStr() const {
    if (galaxy == 0) return SiistiStrIlmanGalaksia();
    return NumberedText("galaxy", galaxy + 1) + " " + NumberedText("planet", Planet()) + " " +
           NumberedText("level", kaivoslevel);
}
std::string ProgressPoint::SiistiStrIlmanGalaksia() const {
    return (prestige > 0 ? NumberedText("planet", Planet()) + " " : "") + NumberedText("level", kaivoslevel);
}
std::string ProgressPoint::UnlockedStr() const {
    std::string text;
    if (galaxy > 0) text += NumberedText("galaxy", galaxy + 1) + " ";
    if (prestige > 0) text += NumberedText("planet", Planet()) + " ";
    if (kaivoslevel > 1) text += NumberedText("level", kaivoslevel);
    if (text.ends_with(' ')) text.pop_back();
    return InSentence(text);
}
std::string ProgressPoint::MissingStep() const {
    const PeliControl& pc = DataControl::PC();
    if (pc.Galaxy() < galaxy) return NumberedText("galaxy", galaxy + 1);
    return pc.Prestige() < prestige ? NumberedText("planet", Planet()) : NumberedText("level", kaivoslevel);
}

std::string ProgressPoint::UnlockedSingleStr() const {
    return InSentence(MissingStep());
}
std::string ProgressPoint::UnlockedFullString() const {
    return ReplaceWith(Localization::FromKey("unlocked at simple"), UnlockedSingleStr());
}

std::string ProgressPoint::ToString() const {
    std::string text = fmt::format("Level {}, prestige {}", kaivoslevel, prestige);
    return galaxy > 0 ? text + fmt::format(", galaxy {}", galaxy) : text;
}
std::string ProgressPoint::SimpleStr() const {
    return fmt::format("G{}-P{}-L{}", galaxy + 1, Planet(), kaivoslevel);
}
std::string ProgressPoint::SplitStr() const {
    return fmt::format("{}-{}-{}", galaxy + 1, Planet(), kaivoslevel);
}
std::tuple<int, int, int> ProgressPoint::ParseSimpleStrValues(std::string_view text) {
    std::vector<std::string_view> parts = Split(text, '-');
    auto number = [&](std::size_t part, char letter) {
        if (!parts.at(part).starts_with(letter)) throw std::invalid_argument(fmt::format("\"{}\" is no place", text));
        return ParseNumber<int>(parts[part].substr(1)).value();
    };
    return {number(0, 'G'), number(1, 'P'), number(2, 'L')};
}
int ProgressPoint::CompareSimpleStr(std::string_view first, std::string_view second) {
    auto order = ParseSimpleStrValues(first) <=> ParseSimpleStrValues(second);
    return order < 0 ? -1 : order > 0;
}
