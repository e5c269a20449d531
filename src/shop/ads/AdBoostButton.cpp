#include "shop/ads/AdBoostButton.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/time/Countdown.h"
#include "progression/UnlockPoints.h"
#include "shop/ads/AdManager.h"

DEFINE_COMPONENT(AdBoostButton)

void AdBoostButton::Init() {
    // An event's income isn't doubled.
    if (PeliControl::IsEvent) return button->SetActive(false);
    timeLeft->Follow([] { return UpgradeControl::Instance()->AdBoostAikaaJaljella(); });
    Refresh();
    CallLater(&AdBoostButton::Refresh, 0.5f, 0.5f);
}

void AdBoostButton::Refresh() {
    button->SetActive(DataControl::UnlockPoints().adBoostNappi.IsUnlocked());
    const bool isActive = UpgradeControl::Instance()->AdBoostAikaaJaljella() > 0;
    timeLeft->Object().SetActive(isActive && !AdManager::NoAds());
}
