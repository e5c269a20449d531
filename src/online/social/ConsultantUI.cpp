#include "online/social/ConsultantUI.h"

#include "core/DataControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/time/Countdown.h"
#include "office/looks/CustomizationsShopUI.h"
#include "online/social/CloudDBControl.h"
#include "online/social/ConsultantPreviewUI.h"
#include "online/social/SocialsData.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(ConsultantUI)

void ConsultantUI::OnEnable() {
    DataControl::Inventory().OnConsultantItemsChanged.Add(this, &ConsultantUI::RefreshLook);
    CloudDBControl::Events().OnConsultantStatusChanged.Add(this, &ConsultantUI::SetConsultantStatus);
    RefreshLook();
    const bool isHome = CloudDBControl::Instance()->IsConsultantAvailable();
    SetConsultantStatus(isHome ? ConsultantStatus::returned : ConsultantStatus::away);
}

void ConsultantUI::RefreshLook() {
    const ConsultantLook& look = Inventory::GetSelectedConsultantItems();
    consultantPreviewUI->SetCustomizations(look);
    damageBonus->SetText(
        Format(DataControl::SocialsData().GetDamageBonus(look), FormatType::PercentageAddition, {}, true));
}

void ConsultantUI::SetConsultantStatus(ConsultantStatus status) {
    const bool isHome = status == ConsultantStatus::returned;
    isReadyObj->SetActive(isHome);
    statusText->SetText(Localization::FromKey(isHome ? "home" : "away"));
    if (isHome) {
        consultantTimer->Say(Localization::FromKey("READY!"));
    } else {
        consultantTimer->Follow(CloudDBControl::Instance()->ConsultantAwayTimer());
    }
}

void ConsultantUI::OpenConsultantCustomizationUI() {
    if (!UIControl::Instance()->NaytaIkkuna(WindowType::customization)) return;
    CustomizationsShopUI::Instance()->VaihdaKauppasivu(CustomizationsShopUI::consultantCustomizations);
}
