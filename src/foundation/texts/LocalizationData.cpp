#include "foundation/texts/LocalizationData.h"

#include <vector>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "engine/files/Files.h"

namespace {

constexpr const char* dataPath = "texts/texts.csv";

// By the language's number.
constexpr std::string Translation::*textOf[] = {&Translation::English, &Translation::Finnish,    &Translation::French,
                                                &Translation::German,  &Translation::Portuguese, &Translation::Spanish,
                                                &Translation::Italian, &Translation::Japanese,   &Translation::Korean};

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

const std::string& Translation::In(Language language) const {
    std::size_t index = static_cast<std::size_t>(language);
    return this->*textOf[index < std::size(textOf) ? index : 0];
}

const std::string& Translation::Debugish() const {
    const std::string* longest = &English;
    for (const std::string* text : {&Finnish, &French, &Spanish, &German, &Portuguese, &Italian, &Japanese, &Korean}) {
        if (Utf8::Length(*text) > Utf8::Length(*longest)) longest = text;
    }
    return *longest;
}

LocalizationData::LocalizationData(std::string_view csv) {
    if (csv.empty()) return;
    std::vector<Language> languages = LanguagesOf(NextRow(csv));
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
            place->second.*textOf[static_cast<std::size_t>(languages[i])] = WithBreaks(std::move(cells[i + 1]));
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
