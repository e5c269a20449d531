#include "economy/CoinsPerSUI.h"

#include <utility>

#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"

DEFINE_COMPONENT(CoinsPerSUI)

void CoinsPerSUI::Init() {
    UpgradeControl::Instance()->OnCPSChange.Add(this, &CoinsPerSUI::PaivitaCPS);
    PaivitaCPS();
}

void CoinsPerSUI::OnLateUpdate() {
    if (std::exchange(isShown, true)) return;
    cpsTeksti->SetText(Written(UpgradeControl::Instance()->CPS()));
}

std::string CoinsPerSUI::Written(const BigDouble& income) {
    return (income < 10 ? FormatWithDecimalPlaces(income, 1) : Format(income)) + "/s";
}
