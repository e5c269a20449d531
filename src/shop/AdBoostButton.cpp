#include "shop/AdBoostButton.h"

#include <cmath>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "economy/UnlockPoints.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "shop/AdManager.h"

DEFINE_COMPONENT(AdBoostButton)

void AdBoostButton::Init() {
    // An event's income isn't doubled.
    if (PeliControl::IsEvent) return button->SetActive(false);
    Refresh();
    CallLater(&AdBoostButton::Refresh, 0.5f, 0.5f);
}

void AdBoostButton::Refresh() {
    button->SetActive(DataControl::UnlockPoints().adBoostNappi.IsUnlocked());
    const double left = UpgradeControl::Instance()->AdBoostAikaaJaljella();
    notActive->SetActive(left <= 0);
    timeLeft->SetText(left > 0 && !AdManager::NoAds() ? FormatTime(std::ceil(left), true) : "");
}
