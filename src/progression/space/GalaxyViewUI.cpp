#include "progression/space/GalaxyViewUI.h"

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "progression/PrestigeAliakset.h"
#include "progression/change/PrestigeControl.h"
#include "progression/space/AvaruusUI.h"
#include "progression/space/GalaxyPreviewUI.h"
#include "sound/MusicManager.h"
#include "ui/ModalWindow.h"

DEFINE_COMPONENT(GalaxyViewUI)

namespace {

constexpr const char* HEADING_COLOR = "CDE2E3";

// "Reach", and below it the one step that comes first.
std::string NextStep() {
    return FormatWithColorcode(Localization::FromKey("reach"), HEADING_COLOR) + "\n" +
           DataControl::PrestigeAliakset().NextGalaxyUnlockPoint().MissingStep();
}

}  // namespace

void GalaxyViewUI::Nayta(bool shown) {
    Object().SetActive(shown);
    if (!shown) return;
    if (!inited) Init();
    PaivitaMilestoneObjt();
    PaivitaGalaksijutut();
    AvaaGalaksiIkkuna(false);
    galaksiFadeAnim->AloitaAlusta();
}

void GalaxyViewUI::Init() {
    inited = true;
    DataControl::Kaivos().OnLevelsUp.Add(this, &GalaxyViewUI::OnMineLevelsUp);
}

void GalaxyViewUI::OnMineLevelsUp(int) {
    if (Shown()) PaivitaGalaksijutut();
}

// -- the next galaxy --

void GalaxyViewUI::PaivitaGalaksijutut() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const BigDouble gain = upgrades.GetTotalBrainsOfCurrentProgress();
    gainObj->SetActive(gain > 0);
    galaxySaatavaBrainsteksti->SetText("+" + Format(gain));
    galaxyUusiProfitteksti->SetText(upgrades.ProfitOfBrains(gain));
    galaksiUnlockProgressTeksti->SetText(NextStep());
    const bool canChange = DataControl::PC().CanChangeGalaxy();
    galaxyAvattuJutut->SetActive(canChange);
    galaxyLukittuJutut->SetActive(!canChange);

    const bool travels = canChange || DataControl::PC().Galaxy() > 0;
    gMilestoneObjt->SetActive(travels && seuraavaGMilestone);
    if (!seuraavaGMilestone) return;
    const int level = DataControl::PC().MineLevel(), goal = seuraavaGMilestone->avauslevel;
    gMilestoneProgressteksti->SetText(Format(std::min(level, goal)) + "/" + Format(goal));
    gMilestoneProgressBar->SetFill(ClampPercentageToMin(static_cast<float>(level) / goal, 0.02f));
    gMilestoneClaimObjt->SetActive(seuraavaGMilestone->IsReached());
    gMilestoneLukkoObj->SetActive(!seuraavaGMilestone->IsReached());
}

void GalaxyViewUI::OnGalaksiPainettu() {
    if (DataControl::PC().CanChangeGalaxy()) AvaaGalaksiIkkuna(true);
}

void GalaxyViewUI::AvaaGalaksiIkkuna(bool avaa) {
    galaksiIkkunaUI->Object().SetActive(avaa);
    AvaruusUI::Instance()->SetWaysOut(!avaa);
    if (avaa) galaksiIkkunaUI->OnIkkunaAvattu();
}

bool GalaxyViewUI::SuljeGalaksiIkkuna() {
    if (!galaksiIkkunaUI->Shown()) return false;
    AvaaGalaksiIkkuna(false);
    return true;
}

void GalaxyViewUI::OnOtaGalaksiNappiPainettu() {
    PrestigeControl::Instance()->AskForGalaxyChange();
}

void GalaxyViewUI::OnInfoGalaksiPainettu() {
    ModalWindow::Show(galaxyResetInfo);
}

// -- milestones --

void GalaxyViewUI::PaivitaMilestoneObjt() {
    seuraavaGMilestone = DataControl::PrestigeAliakset().HaeAvaamatonMilestone();
    if (seuraavaGMilestone) gMilestoneKuva->SetSprite(seuraavaGMilestone->kuva);
}

void GalaxyViewUI::OnClaimGMilestonePainettu() {
    if (!seuraavaGMilestone) return Log::Error("Kaikki milestonet avattu!");
    if (!seuraavaGMilestone->IsReached()) return Log::Error("Ei olla vaaditulla kaivoslevelilla!");
    const GalaxyMilestoneData& claimed = *seuraavaGMilestone;
    DataControl::Inventory().AddGalaxyMilestone(claimed);
    const std::string& title = claimed.ikkunaTitle.Value();
    ModalWindow::Show(
        ReplaceWith(claimed.ikkunaDescription.Value(), Format(UpgradeControl::GMilestoneEtu(claimed.tyyppi))), title,
        title.empty() ? claimed.kuva : Asset<Sprite>());
    PaivitaMilestoneObjt();
    PaivitaGalaksijutut();
    MusicManager::PlaySoundNow("Galaxybrain_osto");
}
