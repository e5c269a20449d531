#include "world/industries/KarttaUpgradeNappiUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "ui/PriceButton.h"
#include "world/industries/KarttaObjAliakset.h"
#include "world/industries/MapUpgrade.h"
#include "world/industries/MapUpgradeShopUI.h"

DEFINE_COMPONENT(KarttaUpgradeNappiUI)

namespace {

// A bar that always shows a little.
float BarFill(float share) {
    return ClampPercentageToMin(share, 0.02f);
}

}  // namespace

void KarttaUpgradeNappiUI::Init(std::shared_ptr<MapUpgrade> upgrade) {
    industry = std::move(upgrade);
}

int KarttaUpgradeNappiUI::Tyyppi() const {
    return industry->Type();
}

void KarttaUpgradeNappiUI::AsetaLukittu(bool lukittu, const MapUpgrade* edellinen) {
    avattuObj->SetActive(!lukittu);
    lukittuObj->SetActive(lukittu);
    if (!lukittu || !edellinen) return;
    lukittuKuva->SetSprite(industry->Alias().yleiskuva);
    lukittuDesc->SetText(ReplaceWith(Localization::FromKey("map upgrade locked text"),
                                     edellinen->Kategoria().nimi.Value(),
                                     Format(industry->Kategoria().vaadittavaUnlockmaara)));
}

void KarttaUpgradeNappiUI::PaivitaUIt(MultibuyCategory multibuy) {
    const KarttaObjAliakset& industries = KarttaObjAliakset::Instance();
    const int level = industry->Level();
    lvlTeksti->SetText(Format(level) + "/" +
                       Format(industries.HaeLeveliaVastaavaSeuraavaMileStone(level).vaadittuLevel));
    milestoneStart->SetText(Format(industries.HaeLeveliaVastaavaMilestone(level).vaadittuLevel));
    nimiTeksti->SetText(industry->Alias().nimi);
    kategoriateksti->SetText(industry->Kategoria().nimi);
    kategoriaKuva->SetSprite(industry->Kategoria().kategoriaKuva);
    kuva->SetSprite(industry->Alias().yleiskuva);
    milestoneBar->SetFill(BarFill(industries.ProsenttiSeuraavaanMilestoneen(level)));
    maxLevelObj->SetActive(industry->IsMaxLevel());
    tapahtumaNappi->Object().SetActive(!industry->IsMaxLevel());
    OnCoinsChanged(multibuy);
}

void KarttaUpgradeNappiUI::OnCoinsChanged(MultibuyCategory multibuy) {
    const KarttaObjAliakset& industries = KarttaObjAliakset::Instance();
    const int levels = industry->GetMultibuyAmount(DataControl::Inventory().Coins(), multibuy);
    const BigDouble price = industry->GetCurrentPrice(levels);
    const bool canBuy = levels > 0 && OnkoVaraa(price);
    tapahtumaNappi->AskCoins(price);
    ostomaaraTeksti->SetText(Localization::FromKey("buy") + " x" + std::to_string(levels));
    liekkiLisaysTeksti->SetText(
        levels > 0 ? Localization::FromKey("map upgrade info text") + Format(industry->GetLiekkiKertyma(levels)) : "");
    const int level = industry->Level();
    previewMilestoneBar->SetEnabled(canBuy && multibuy != MultibuyCategory::x1);
    previewMilestoneBar->SetFill(levels >= industries.LevelsToNextMilestone(level)
                                     ? 1
                                     : BarFill(industries.ProsenttiSeuraavaanMilestoneen(level + levels)));
}

void KarttaUpgradeNappiUI::OnPainettu() {
    MapUpgradeShopUI::Instance()->OnUpgradePainettu(industry->Type());
}
