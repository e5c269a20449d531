#include "tasks/pass/VipPassButton.h"

#include "economy/notices/SlidingNotificationUI.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/Timer.h"
#include "tasks/pass/VipPassControl.h"

DEFINE_COMPONENT(VipPassButton)

namespace {

constexpr double SECONDS_TO_REMIND = 3 * 24 * 3600;

}  // namespace

void VipPassButton::Init() {
    VipPassControl::Instance()->OnVipPassUnlock.Add(this, &VipPassButton::Refresh);
    CallLater(&VipPassButton::Refresh, 0, 1);
}

void VipPassButton::Refresh() {
    const VipPassControl& pass = *VipPassControl::Instance();
    const bool isThere = pass.Inited() && VipPassControl::IsUnlocked();
    button->SetActive(isThere);
    if (!isThere) return;
    vipPassTimeLeftText->SetText(pass.PassResetTimer()->FormatTime());
    if (pass.PassResetTimer()->TimeLeft() < SECONDS_TO_REMIND) RemindOfEnd();
}

void VipPassButton::RemindOfEnd() {
    if (hasReminded || VipPassControl::Instance()->GetUnclaimedRewardsCount() <= 0) return;
    hasReminded = true;
    SlidingNotificationUI::NaytaYleisIlmoitus("VipPassEnd");
}
