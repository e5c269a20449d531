#include "core/settings/LanguageMenuButton.h"

#include "core/settings/LanguageMenu.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

DEFINE_COMPONENT(LanguageMenuButton)

void LanguageMenuButton::OnEnable() {
    Language language = Localization::CurrentLanguage();
    languageText->SetText(ToUpperFirst(Localization::GetLanguageNameInLanguage(language)));
    picture->SetSprite(LanguageMenu::PictureOf(language));
}
