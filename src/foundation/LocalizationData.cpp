#include "foundation/LocalizationData.h"

#include <vector>

#include "engine/app/Log.h"
#include "engine/files/Files.h"

namespace {

constexpr const char* dataPath = "texts/texts.csv";

// Takes the next row off `csv`. A cell in quotes may hold commas, line breaks, and quotes written twice.
std::vector<std::string> NextRow(std::string_view& csv) {
    std::vector<std::string> cells(1);
    bool quoted = false;
    while (!csv.empty()) {
        char letter = csv.front();
        csv.remove_prefix(1);
        if (letter == '"') {
            bool isText = quoted && csv.starts_with('"');
            if (isText) {
                cells.back() += '"';
                csv.remove_prefix(1);
            } else {
                quoted = !quoted;
            }
        } else if (quoted || (letter != ',' && letter != '\n' && letter != '\r')) {
            cells.back() += letter;
        } else if (letter == ',') {
            cells.emplace_back();
        } else if (letter == '\n') {
            break;
        }
    }
    return cells;
}

// Line breaks and tabs are written as \n and \t.
std::string WithBreaks(std::string text) {
    for (std::size_t at = text.find('\\'); at != text.npos; at = text.find('\\', at + 1)) {
        if (text.compare(at, 2, "\\n") == 0) text.replace(at, 2, "\n");
        if (text.compare(at, 2, "\\t") == 0) text.replace(at, 2, "\t");
    }
    return text;
}

// Which language each column has, behind that of the keys.
std::vector<Language> LanguagesOf(const std::vector<std::string>& header) {
    std::vector<Language> languages;
    for (std::size_t i = 1; i < header.size(); ++i) {
        auto language = NamesOf(Language{}).Value(header[i]);
        if (!language) Log::Error("{}: there is no language \"{}\"", dataPath, header[i]);
        languages.push_back(static_cast<Language>(language.value_or(0)));
    }
    return languages;
}

}  // namespace

LocalizationData::LocalizationData(std::string_view csv) {
    if (csv.empty()) return;
    std::vector<Language> languages = LanguagesOf(NextRow(csv));
    for (int row = 2; !csv.empty(); ++row) {
        std::vector<std::string> cells = NextRow(csv);
        if (cells.size() != languages.size() + 1) {
            Log::Error("{}: row {}, \"{}\", has {} cells instead of {}", dataPath, row, cells[0], cells.size(),
                       languages.size() + 1);
            continue;
        }
        auto [place, isNew] = translations.try_emplace(cells[0]);
        if (!isNew) {
            Log::Error("{}: row {} has the key \"{}\" again", dataPath, row, cells[0]);
            continue;
        }
        for (std::size_t i = 0; i < languages.size(); ++i) {
            place->second.texts[static_cast<std::size_t>(languages[i])] = WithBreaks(std::move(cells[i + 1]));
        }
    }
}

const LocalizationData& LocalizationData::Instance() {
    static const LocalizationData data = [] {
        auto csv = Files::Read(Files::AssetPath(dataPath));
        if (!csv) Log::Error("LocalizationData not found at {}", Files::AssetPath(dataPath));
        return LocalizationData(csv.value_or(""));
    }();
    return data;
}
