#include "office/contracts/ToimistoLevelUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "office/contracts/ContractControl.h"
#include "ui/UIControl.h"
#include "ui/rewards/RewardImage.h"

DEFINE_COMPONENT(ToimistoLevelPalkki)
DEFINE_COMPONENT(ToimistoLevelUI)

void ToimistoLevelPalkki::Paivita() {
    const ContractControl& office = *ContractControl::Instance();
    levelpalkkiProgress->SetFill(office.NaytettavaLvlPr());
    levelpalkkiXPTeksti->SetText(office.NaytettavaProgressteksti());
    levelteksti->SetText(Format(office.NaytettavaLvl()));
    voidaanLvlUpObj->SetActive(office.VoidaankoLevelUp());
}

void ToimistoLevelUI::Paivita() {
    const ContractControl& office = *ContractControl::Instance();
    levelpalkki->Paivita();
    voidaanLvlUpObjt->SetActive(office.VoidaankoLevelUp());

    const int next = office.TodellinenLevel() + 1;
    if (std::exchange(naytettyLevel, next) != next) NaytaPalkinto(next);
}

void ToimistoLevelUI::NaytaPalkinto(int level) {
    const RewardHolder* prize = ContractControl::Data().LvlPalkinto(level);
    lvlNPrizeteksti->SetText(prize ? ReplaceWith(Localization::FromKey("headquarters level up prize"), level)
                                   : Localization::FromKey("headquarters no more prizes"));
    lvlupPalkinto->SetActive(prize != nullptr);
    if (!prize) return;
    lvlupPalkintoteksti->SetText(prize->FullFormat());
    SetRewardImageOrPrefab(*lvlupPalkintokuva, *prize);
}

void ToimistoLevelUI::OnLevelUpNappiPainettu() {
    ContractControl& office = *ContractControl::Instance();
    if (!office.VoidaankoLevelUp()) return;
    office.LevelUp();
    UIControl::Instance()->SuljeIkkunat();
}
