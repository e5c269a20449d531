#include "foundation/texts/Localization.h"

#include <map>
#include <optional>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/objects/PerRun.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/LocalizationData.h"
#include "foundation/texts/Texts.h"
#include "platform/Device.h"

namespace Localization {
namespace {

PerRun<std::optional<Language>> cachedLanguage;

struct LanguageName {
    const char *name, *code;
};
// By the language's number.
constexpr LanguageName names[] = {{"english", "en"},  {"suomi", "fi"},     {"français", "fr"},
                                  {"deutsch", "de"},  {"português", "pt"}, {"español", "es"},
                                  {"italiano", "it"}, {"日本語", "ja"},    {"한국어", "ko"}};

const LanguageName* NameOf(Language language) {
    std::size_t index = static_cast<std::size_t>(language);
    return index < std::size(names) ? &names[index] : nullptr;
}

// Logs it at most every five seconds: a label may ask in every frame.
const std::string& MissingText(std::string_view key) {
    static std::map<std::string, std::int64_t, std::less<>> lastLogTimeByKey;
    std::int64_t now = Clock::Ticks();
    auto missing = lastLogTimeByKey.find(key);
    bool isNew = missing == lastLogTimeByKey.end();
    if (isNew) missing = lastLogTimeByKey.emplace(key, now).first;
    if (isNew || now - missing->second >= 5 * Clock::ticksPerSecond) {
        Log::Error("Translation data doesn't have a value for key: {}", key);
        missing->second = now;
    }
    return missing->first;
}

}  // namespace

const std::string& FromKey(std::string_view key) {
    static const std::string none;
    if (key.empty()) return none;
    const Translation* translation = LocalizationData::Instance().Find(key);
    return translation ? translation->In(CurrentLanguage()) : MissingText(key);
}

bool ContainsKey(std::string_view key) {
    return LocalizationData::Instance().Find(key) != nullptr;
}

const Translation& GetTranslation(std::string_view key) {
    static const Translation none;
    const Translation* translation = LocalizationData::Instance().Find(key);
    return translation ? *translation : none;
}

Language CurrentLanguage() {
    if (!*cachedLanguage) SetCurrentLanguage(GetSavedLanguage());
    return **cachedLanguage;
}

void SetCurrentLanguage(Language language) {
    cachedLanguage = language;
    memory.keep(EnumName(language));
}

void ResetCachedLanguage() {
    cachedLanguage->reset();
}

Language GetLanguageFromString(const std::string& text) {
    for (const auto& [name, value] : NamesOf(Language{}).All()) {
        if (ToLower(name) == ToLower(text)) return static_cast<Language>(value);
    }
    Log::Error("Failed to parse language from string: {}. There is no such language.", text);
    return Language::English;
}

Language GetSavedLanguage() {
    const std::string saved = memory.recall();
    return saved.empty() ? GetSystemLanguageOrDefault() : GetLanguageFromString(saved);
}

Language GetSystemLanguageOrDefault() {
    std::string code = Device::Language();
    for (std::size_t i = 0; i < std::size(names); ++i) {
        if (code == names[i].code) return static_cast<Language>(i);
    }
    return Language::English;
}

std::string GetLanguageNameInLanguage(Language language) {
    const LanguageName* known = NameOf(language);
    return known ? known->name : std::string(EnumName(language));
}

std::string GetLanguageCodeByLanguage(Language language) {
    const LanguageName* known = NameOf(language);
    return known ? known->code : "";
}

}  // namespace Localization
