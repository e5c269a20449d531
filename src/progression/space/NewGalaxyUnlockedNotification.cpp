#include "progression/space/NewGalaxyUnlockedNotification.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "foundation/texts/Localization.h"
#include "mine/Kaivos.h"
#include "progression/PrestigeAliakset.h"
#include "progression/space/AvaruusUI.h"
#include "tasks/tutorial/TutorialUI.h"
#include "ui/ModalWindow.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(NewGalaxyUnlockedNotification)

void NewGalaxyUnlockedNotification::Init() {
    if (PeliControl::IsEvent) return;
    DataControl::Kaivos().OnLevelsUp.Add(this, &NewGalaxyUnlockedNotification::CheckStatus);
    CheckStatus();
}

void NewGalaxyUnlockedNotification::CheckStatus() {
    if (!DataControl::PC().CanChangeGalaxy()) return;
    if (!button->Active()) {
        button->SetActive(true);
        // Where he has been in other galaxies, he knows.
        if (DataControl::PC().Galaxy() == 0) UIControl::Instance()->StartRoutine(TellOfFirstGalaxy());
    }
    finger->SetActive(IsFingerDue());
}

Routine<> NewGalaxyUnlockedNotification::TellOfFirstGalaxy() {
    co_await UIControl::Instance()->WaitForPlayer();
    ModalWindow::Show(Localization::FromKey("new galaxy notification"), "", {},
                      DataControl::PrestigeAliakset().NextGalaxyPicture());
}

bool NewGalaxyUnlockedNotification::IsFingerDue() {
    const PeliControl& pc = DataControl::PC();
    return pc.Galaxy() == 0 && pc.MineLevel() > DataControl::PrestigeAliakset().NextGalaxyUnlockPoint().kaivoslevel;
}

void NewGalaxyUnlockedNotification::OnClick() {
    if (AvaruusUI::AvaaSeuraavaGalaksi() && IsFingerDue()) {
        TutorialUI::Instance()->SpawnSormi(AvaruusUI::Instance()->uusiGalaksiNappi);
    }
}
