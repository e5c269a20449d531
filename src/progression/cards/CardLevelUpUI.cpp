#include "progression/cards/CardLevelUpUI.h"

#include "animation/Animaatio.h"
#include "core/RarityAliakset.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/objects/SceneObjects.h"
#include "foundation/texts/Texts.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(CardLevelUpUI)

namespace {

constexpr const char* MUSIC = "LootboxBiisi";
// While the new effect grows and settles.
constexpr float CELEBRATION_SECONDS = 0.9f;

}  // namespace

void CardLevelUpUI::StartAnimations(const Card& card, int startLevel) {
    CancelAllCalls();
    Object().SetActive(true);
    tila = UITilat::kaynnistys;
    loppuobjt->SetActive(false);
    SetIndActiveOtherInactive(rarityEffects, -1);
    rarity = static_cast<int>(card.data.rarity);
    hehku->tint = card.data.RarityAlias().vari;

    korttikuva->InitCard(card);
    nimi->SetText(card.data.name.Value());
    description->SetText(card.data.shortDescription.Value());
    levelAlkuteksti->SetText(NumberedText("level", startLevel));
    levelLopputeksti->SetText(NumberedText("level", startLevel + 1));
    hyotyAlkuteksti->SetText(card.EffectText(startLevel));
    hyotyLopputeksti->SetText(card.EffectText(startLevel + 1));
    levelAlkuteksti->Object().SetActive(true);
    levelLopputeksti->Object().SetActive(false);
    hyotyLopputeksti->Object().SetActive(false);
    hyotyAlkuanim->Nollaa();

    CallLater(&CardLevelUpUI::OnAlkuJututValmiina, startWaitTime);
    MusicManager::Instance()->PlayExtraMusic(MUSIC);
}

void CardLevelUpUI::OnAlkuJututValmiina() {
    tila = UITilat::hyotyAlkuAnimaatio;
    hyotyAlkuanim->AloitaAlusta();
    CallLater(&CardLevelUpUI::OnHyotyAlkuAnimPaadyssa, hyotyAlkuanim->AnimKesto());
}

void CardLevelUpUI::OnHyotyAlkuAnimPaadyssa() {
    CancelAllCalls();
    tila = UITilat::hyotyLoppuAnimaatio;
    levelAlkuteksti->Object().SetActive(false);
    levelLopputeksti->Object().SetActive(true);
    hyotyAlkuteksti->Object().SetActive(false);
    hyotyLopputeksti->Object().SetActive(true);
    SetIndActiveOtherInactive(rarityEffects, rarity);
    korttiAnim->AloitaAlusta();
    MusicManager::PlaySoundNow("CardLevelUp");
    CallLater(&CardLevelUpUI::OnHyotyLoppuAnimPaadyssa, CELEBRATION_SECONDS);
}

void CardLevelUpUI::OnHyotyLoppuAnimPaadyssa() {
    CancelAllCalls();
    tila = UITilat::valmis;
    loppuobjt->SetActive(true);
}

void CardLevelUpUI::OnRuutuaPainettu() {
    switch (tila) {
        case UITilat::kaynnistys:
        case UITilat::hyotyAlkuAnimaatio:
            OnHyotyAlkuAnimPaadyssa();
            break;
        case UITilat::hyotyLoppuAnimaatio:
            OnHyotyLoppuAnimPaadyssa();
            break;
        case UITilat::valmis:
            LopetaUI();
    }
}

void CardLevelUpUI::LopetaUI() {
    // Another piece may have taken over meanwhile: that one plays on.
    MusicManager::Instance()->StopExtraMusic(MUSIC);
    Object().SetActive(false);
}
