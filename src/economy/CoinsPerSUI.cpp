#include "economy/CoinsPerSUI.h"

#include <utility>

#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"

DEFINE_COMPONENT(CoinsPerSUI)

void CoinsPerSUI::Init() {
    UpgradeControl::Instance()->OnCPSChange.Add(this, &CoinsPerSUI::PaivitaCPS);
    PaivitaCPS();
}

void CoinsPerSUI::OnLateUpdate() {
    if (std::exchange(isShown, true)) return;
    const BigDouble income = UpgradeControl::Instance()->CPS();
    cpsTeksti->SetText((income < 10 ? FormatWithDecimalPlaces(income, 1) : Format(income)) + "/s");
}
