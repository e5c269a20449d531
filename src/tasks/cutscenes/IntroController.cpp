#include "tasks/cutscenes/IntroController.h"

#include "animation/FadeAnimaatio.h"
#include "animation/KirjoitusAnimaatio.h"
#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Lists.h"
#include "foundation/Texts.h"
#include "progression/change/PrestigeControl.h"
#include "progression/space/PlanetPreviewUI.h"
#include "ui/MusicManager.h"

DEFINE_COMPONENT(IntroController)

namespace {

constexpr float CURTAIN_SECONDS = 0.8f;
// Before all other extra music.
constexpr int MUSIC_PRIORITY = 100;

}  // namespace

// -- the scenes --

void IntroController::AloitaPrestigeSiirtymaAnim() {
    Aloita(IntroTilat::prestigesiirtyma, prestigesiirtyma, Inventory::Stats().movedToNextPlanetXTimes);
}

void IntroController::AloitaGalaksiSiirtyma(bool ekaGalaksi) {
    Aloita(IntroTilat::galaksiSiirtyma, ekaGalaksi ? ekaGalaksiSiirtyma : muutGalaksiSiirtymat, 0);
}

void IntroController::Aloita(IntroTilat tila, const Template<Kohtaus>& pohja, int kerta) {
    introtila = tila;
    DataControl::PC().IsCutsceneActive = true;
    Object().SetActive(true);
    for (GameObject* earlier : nayttamo->Children()) World::Destroy(earlier);
    kohtaus = pohja.Make(nayttamo);
    repliikkisarja = kerta % static_cast<int>(kohtaus->repliikit.size());
    nRepliikkiInd = -1;
    onYlimaarainen = lopetataan = false;
    MusicManager::Instance()->PlayExtraMusic(kohtaus->musiikki, MUSIC_PRIORITY);
    fadeAnim->OnAnimaatioPaadyssa.Remove(this, &IntroController::OnFadePaadyssa);
    fadeAnim->FadeOut(CURTAIN_SECONDS);
    PuhuSeuraava();
}

// -- line by line --

void IntroController::PuhuSeuraava() {
    if (lopetataan) return;
    std::vector<IntroRepliikki>& repliikit = kohtaus->repliikit.at(repliikkisarja).repliikit;
    if (std::exchange(onYlimaarainen, false)) return;
    if (++nRepliikkiInd >= static_cast<int>(repliikit.size())) {
        OnIntroPaadyssa();
        return;
    }
    Puhu(repliikit[nRepliikkiInd]);
}

void IntroController::Puhu(IntroRepliikki& repliikki) {
    const IntroHahmo& puhuja = GetSafe(kohtaus->hahmot, repliikki.puhujaInd);
    puhujanNimiteksti->SetText(puhuja.nimi.Value());
    puhujanKuva->SetSprite(puhuja.kuva);
    puhujanKuvaAnim->InitJaAloitaAlusta();
    puhuja.nytkahdys->InitJaAloitaAlusta();
    puheteksti->AsetaUudetKohdat(
        {"", ReplaceWith(repliikki.repliikki.Value(), PlanetPreviewUI::GetPlanetNameInInputField())});
    puheteksti->InitJaAloitaAlusta();
    onYlimaarainen = repliikki.ylimaarainenKlikkaus;
    MusicManager::PlaySoundNow("Button1");
    repliikki.tapahtuma();
}

// -- the end --

void IntroController::OnIntroPaadyssa() {
    lopetataan = true;
    fadeAnim->OnAnimaatioPaadyssa.Add(this, &IntroController::OnFadePaadyssa);
    fadeAnim->FadeIn(CURTAIN_SECONDS);
}

// The screen stays dark until the other planet is there.
void IntroController::OnFadePaadyssa() {
    fadeAnim->OnAnimaatioPaadyssa.Remove(this, &IntroController::OnFadePaadyssa);
    DataControl::PC().IsCutsceneActive = false;
    switch (introtila) {
        case IntroTilat::prestigesiirtyma:
            PrestigeControl::Instance()->OnPlanetChangeCutsceneFinish();
            break;
        case IntroTilat::galaksiSiirtyma:
            PrestigeControl::Instance()->OnGalaxyChangeCutsceneFinish();
            break;
    }
}
