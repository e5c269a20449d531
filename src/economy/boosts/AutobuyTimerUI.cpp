#include "economy/boosts/AutobuyTimerUI.h"

#include "animation/FadeAnimaatio.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/time/Countdown.h"

DEFINE_COMPONENT(AutobuyTimerUI)

void AutobuyTimerUI::Init() {
    UpgradeControl::Instance()->OnAutobuyActive.Add(this, &AutobuyTimerUI::Refresh);
    UpgradeControl::Instance()->OnAutobuyTick.Add(this, &AutobuyTimerUI::OnAutobuyTick);
    autobuyTimeLeft->Follow([] { return UpgradeControl::Instance()->AutobuyTimeLeft(); });
    Refresh();
}

void AutobuyTimerUI::Refresh() {
    fadeAnim->ShowOrFade(UpgradeControl::Instance()->AutobuyTimeLeft() > 0);
}

void AutobuyTimerUI::OnAutobuyTick() {
    if (!Shown()) return;
    for (const Ref<Animaatio>& anim : OnAutobuyTickAnims) anim->AloitaAlusta();
}
