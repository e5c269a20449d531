#include "progression/space/GalaxyPreviewUI.h"

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(GalaxyPreviewUI)

void GalaxyPreviewUI::OnIkkunaAvattu() {
    if (!inited) Init();
    RefreshBrainInfo();
    animaatio->AloitaAlusta();
}

void GalaxyPreviewUI::Init() {
    inited = true;
    DataControl::Kaivos().OnLevelsUp.Add(this, &GalaxyPreviewUI::RefreshBrainInfo);
}

void GalaxyPreviewUI::RefreshBrainInfo() {
    if (!Shown()) return;
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const BigDouble gain = upgrades.GetTotalBrainsOfCurrentProgress();
    brainsLisaysteksti->SetText("+" + Format(gain));
    brainsAfterBoostProsenttiteksti->SetText(upgrades.ProfitOfBrains(gain));
    // What was spent in this galaxy comes back with the change.
    const BigDouble spent = SaveS::GetBigDouble(SavedProgress::BRAINS_SPENT);
    const BigDouble total = DataControl::Inventory().GalaxyBrains() + gain + spent;
    totalBrainsteksti->SetText(ReplaceWith(Localization::FromKey("total"), Format(total)));
}
