#include "core/settings/LanguageMenu.h"

#include "core/settings/ChangeLanguageButton.h"
#include "engine/data/Define.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

DEFINE_COMPONENT(LanguageMenu)

Asset<Sprite> LanguageMenu::PictureOf(Language language) {
    return Sprite::Find("icons/language-" + ToLower(EnumName(language)));
}

void LanguageMenu::OnEnable() {
    if (initialized) return;
    initialized = true;
    std::map<std::string, Language> byName;
    for (const auto& [name, value] : NamesOf(Language()).All()) {
        Language language = static_cast<Language>(value);
        if (language != Language::Debugish) byName[Localization::GetLanguageNameInLanguage(language)] = language;
    }
    for (const auto& [name, language] : byName) changeLanguageButton.Make(buttonParentTransform)->Init(language);
}
