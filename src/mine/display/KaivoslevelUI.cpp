#include "mine/display/KaivoslevelUI.h"

#include "animation/ImageFilledAnimaatio.h"
#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/data/MineData.h"
#include "mine/display/MineLevelText.h"

DEFINE_COMPONENT(KaivoslevelUI)

void KaivoslevelUI::Init() {
    Kaivos& kaivos = DataControl::Kaivos();
    kaivos.OnOresMined.Add(this, &KaivoslevelUI::PaivitaLeveltiedot);
    kaivos.OnLevelsUp.Add(this, &KaivoslevelUI::PaivitaLeveltiedot);
    kaivos.OnLevelsUp.Add(this, &KaivoslevelUI::PaivitaMittaritiedot);
    DataControl::Inventory().OnFlamesChanged.Add(this, &KaivoslevelUI::PaivitaMittaritiedot);
    PaivitaLeveltiedot();
    PaivitaMittaritiedot();
}

void KaivoslevelUI::PaivitaLeveltiedot() {
    const LevelContent& level = *DataControl::Kaivos().level;
    levelteksti->SetText(MineLevelText::Of(level.Level()));
    expteksti->SetText(level.ProgressString());
    // It fills up before it begins anew.
    const float shown = palkkiImg->Fill(), done = level.LevelProgressPercentage(), seconds = levelAnim->valiaika;
    if (shown > done) {
        levelAnim->AsetaUudetKohdat({shown, 1, 0, done});
        levelAnim->customAjat = {seconds, 0, seconds};
    } else {
        levelAnim->AsetaUudetKohdat({shown, done});
        levelAnim->customAjat.clear();
    }
    levelAnim->AloitaAlusta();
    uiBlokkiSiivuImg->SetSprite(DataControl::MineData().GetMineshaftAreaData(level.Level()).levelIcon);
}

void KaivoslevelUI::PaivitaMittaritiedot() {
    const int levels = DataControl::MineData().LevelsTillIce();
    lvlsEteneeTeksti->SetText(levels > 1 ? "+" + Format(levels) : "");
}
