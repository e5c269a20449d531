#include "devtools/promo/PromoStartUI.h"

#include <algorithm>
#include <filesystem>

#include "core/save/SaveS.h"
#include "engine/app/App.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/files/Files.h"
#include "engine/objects/World.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

DEFINE_COMPONENT(PromoStartUI)

namespace {

std::string NameOf(Language language) {
    return ToUpperFirst(Localization::GetLanguageNameInLanguage(language));
}

// Nobody loses his own game to a tap.
bool MayEndGame() {
    std::error_code error;
    return App::IsDev() && !std::filesystem::equivalent(Files::DataFolder(), Files::HomeFolder("mining-game"), error);
}

}  // namespace

void PromoStartUI::OnStart() {
    std::vector<Language> languages;
    for (const auto& [name, value] : NamesOf(Language{}).All()) {
        if (value >= 0) languages.push_back(static_cast<Language>(value));
    }
    std::ranges::sort(languages, {}, NameOf);
    for (const Language language : languages) {
        const Ref<Button> button = languageButton.Make(buttonParentTransform);
        button->Object().GetAllBelow<Text>().front()->SetText(NameOf(language));
        button->onClick.Add(this, [language] { StartNewPromoGame(language); });
    }
}

void PromoStartUI::StartNewPromoGame(Language language) {
    if (!MayEndGame()) {
        Log::Error("A promo game takes the place of the one before: start it with --dev and --save FOLDER");
        return;
    }
    SaveS::ResetCachedFiles();
    SaveS::DeleteAllFiles(SaveFolder::Default);
    SaveS::ResetCachedFiles();
    SaveS::CurrentSaveFolder = SaveFolder::Default;
    Localization::SetCurrentLanguage(language);
    SaveS::SetKey(PROMO_KEY, 1, SaveFolder::Default);
    SaveS::SerializeFiles(true);
    World::LoadScene("SplashScene");
}
