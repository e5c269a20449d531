#include "foundation/texts/Titles.h"

#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

std::string AsTitle(const std::string& name) {
    return Localization::CurrentLanguage() == Language::English ? ToTitleCase(name) : name;
}
