#include "office/contracts/ToimistoNappiUI.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "foundation/Localization.h"
#include "office/Toimisto.h"
#include "office/contracts/ContractControl.h"
#include "ui/ModalWindow.h"
#include "ui/MusicManager.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(ToimistoNappiUI)

void ToimistoNappiUI::Init() {
    if (PeliControl::IsEvent) return;
    CallLater(&ToimistoNappiUI::Paivita, 0.5f, 0.5f);
    // The button itself is hidden most of the time.
    if (!ContractControl::ToimistoOstettu()) UIControl::Instance()->StartRoutine(IlmoitaKorjauksesta());
}

void ToimistoNappiUI::Paivita() {
    const bool isWaiting = ContractControl::Instance()->NotificationPaalle() &&
                           DataControl::PC().windowState != WindowType::industriesShop;
    if (isWaiting && !Object().Active()) MusicManager::PlaySoundNow("NotificationContract");
    Object().SetActive(isWaiting);
}

void ToimistoNappiUI::OnPainettu() {
    Toimisto::Instance()->OnToimistoNotificationPainettu();
}

Routine<> ToimistoNappiUI::IlmoitaKorjauksesta() {
    const auto canRepair = [] {
        return !ContractControl::ToimistoOstettu() && ContractControl::Instance()->NotificationPaalle();
    };
    co_await Until(canRepair);
    co_await UIControl::Instance()->WaitForPlayer();
    if (canRepair()) ModalWindow::Show(Localization::FromKey("hq repair notification"), "", toimistoYleisUIKuva);
}
