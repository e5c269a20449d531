#include "foundation/texts/LocalizationData.h"

#include <optional>
#include <vector>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/files/Files.h"
#include "foundation/texts/Language.h"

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

// Which language each column has, behind that of the keys; none if the game doesn't speak it.
std::vector<std::optional<Language>> LanguagesOf(const std::vector<std::string>& header) {
    std::vector<std::optional<Language>> languages;
    for (std::size_t i = 1; i < header.size(); ++i) {
        const std::optional<int> number = NamesOf(Language{}).Value(header[i]);
        const bool isSpoken = number && *number >= 0;
        if (!isSpoken) Log::Error("{}: there is no language \"{}\"", dataPath, header[i]);
        languages.push_back(isSpoken ? std::optional(static_cast<Language>(*number)) : std::nullopt);
    }
    return languages;
}

}  // namespace

const std::string& Translation::In(Language language) const {
    static const std::string none;
    if (texts.empty()) return none;
    const std::size_t index = static_cast<std::size_t>(language);
    return texts[index < texts.size() ? index : 0];
}

void Translation::Set(Language language, std::string text) {
    const std::size_t index = static_cast<std::size_t>(language);
    if (texts.size() <= index) texts.resize(index + 1);
    texts[index] = std::move(text);
}

LocalizationData::LocalizationData(std::string_view csv) {
    if (csv.empty()) return;
    const std::vector<std::optional<Language>> languages = LanguagesOf(NextRow(csv));
    for (int row = 2; !csv.empty(); ++row) {
        std::string_view line = csv;
        std::vector<std::string> cells = NextRow(csv);
        line.remove_suffix(csv.size());
        // One cell too many comes from a comma in a text without quotes.
        if (cells.size() != languages.size() + 1) {
            Log::Error("Row {} is missing translation data: {}\n", row, Trim(line));
            continue;
        }
        auto [place, isNew] = translations.try_emplace(cells[0]);
        if (!isNew) {
            Log::Error("Duplicate translation key on row {}: {}\nTranslation keys should be unique!", row, cells[0]);
            continue;
        }
        for (std::size_t i = 0; i < languages.size(); ++i) {
            if (languages[i]) place->second.Set(*languages[i], WithBreaks(std::move(cells[i + 1])));
        }
    }
    Log::Info("Successfully loaded {} translations", translations.size());
}

const LocalizationData& LocalizationData::Instance() {
    static const LocalizationData data = [] {
        auto csv = Files::Read(Files::AssetPath(dataPath));
        if (!csv) Log::Error("LocalizationData not found at {}", Files::AssetPath(dataPath));
        return LocalizationData(csv.value_or(""));
    }();
    return data;
}
