#include "economy/boosts/AutobuyTimerUI.h"

#include <cmath>

#include "animation/Animaatio.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"

DEFINE_COMPONENT(AutobuyTimerUI)

void AutobuyTimerUI::Init() {
    UpgradeControl::Instance()->OnAutobuyActive.Add(this, &AutobuyTimerUI::Refresh);
    UpgradeControl::Instance()->OnAutobuyTick.Add(this, &AutobuyTimerUI::OnAutobuyTick);
    Refresh();
    CallLater(&AutobuyTimerUI::Refresh, 1, 1);
}

void AutobuyTimerUI::Refresh() {
    const double left = UpgradeControl::Instance()->AutobuyTimeLeft();
    Object().SetActive(left > 0);
    autobuyTimeLeft->SetText(FormatTime(std::ceil(left), true));
}

void AutobuyTimerUI::OnAutobuyTick() {
    if (!Shown()) return;
    for (const Ref<Animaatio>& anim : OnAutobuyTickAnims) anim->AloitaAlusta();
}
