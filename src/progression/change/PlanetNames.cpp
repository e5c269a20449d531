// What the player calls his planets, and when he left them.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "core/save/SavedKey.h"
#include "engine/data/Utf8.h"
#include "foundation/lists/Lists.h"
#include "foundation/names/NameGenerator.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/DateTime.h"
#include "progression/change/PrestigeControl.h"

namespace {

const SavedKey NAMES_KEY("PlaneettaNimet", Lives::UntilNextGalaxy);
const SavedKey DATES_KEY("Planeetta_PVM", Lives::UntilNextGalaxy);

void Append(const SavedKey& key, const std::string& text) {
    std::vector<std::string> texts = SaveS::GetStringArray(key);
    texts.push_back(text);
    SaveS::SetArray(key, texts);
}

}  // namespace

std::string PrestigeControl::CleanPlanetName(std::string_view name) {
    std::string clean;
    for (int letters = 0; !name.empty() && letters < NameGenerator::LONGEST_NAME;) {
        const char32_t letter = Utf8::Next(name);
        const bool isControl = letter < U' ' || (letter >= 0x7F && letter < 0xA0) || letter == Utf8::broken;
        const bool isMarkup = letter == U'|' || letter == U'<' || letter == U'>';
        if (isControl || isMarkup || (letter == U' ' && clean.empty())) continue;
        Utf8::Append(clean, letter);
        ++letters;
    }
    while (clean.ends_with(' ')) clean.pop_back();
    return clean;
}

void PrestigeControl::AddNewPlanetName(std::string_view name) {
    const std::string clean = CleanPlanetName(name);
    Append(NAMES_KEY, clean.empty() ? NameGenerator::GeneratePlanetName() : clean);
    Append(DATES_KEY, FormatDate(DateTime::LocalNow()));
}

std::vector<PlaneettaData> PrestigeControl::GetPlanetData() {
    const std::vector<std::string> dates = SaveS::GetStringArray(DATES_KEY);
    std::vector<std::string> names = SaveS::GetStringArray(NAMES_KEY);
    const std::size_t known = names.size(), left = DataControl::PC().Prestige();
    const bool isHomeGalaxy = DataControl::PC().Galaxy() == 0;
    // Older saves lack the planet where everything began.
    if (known > 0 && known == left) {
        names.insert(names.begin(), isHomeGalaxy ? Localization::FromKey("earth") : NumberedText("planet", 1));
    }
    while (names.size() < left + 1) {
        names.push_back(names.empty() && isHomeGalaxy ? Localization::FromKey("earth")
                                                      : NameGenerator::GeneratePlanetName());
    }
    if (names.size() > known) SaveS::SetArray(NAMES_KEY, names);

    std::vector<PlaneettaData> planets(std::max(names.size(), dates.size()));
    for (std::size_t i = 0; i < planets.size(); ++i) {
        planets[i] = {GetSafe(names, static_cast<int>(i)), i < dates.size() ? dates[i] : ""};
    }
    return planets;
}
