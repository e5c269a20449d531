#include "economy/BossTransitionUI.h"

#include "animation/Animaatio.h"
#include "animation/ScreenShake.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(BossTransitionUI)

void BossTransitionUI::OnWin() {
    Play(&BossTransitionUI::winAnims);
    Ref<BossTransitionUI> ui = Instance();
    if (ui && ui->winScreenShake) ui->winScreenShake->ShakeWithInspectorValues();
}

void BossTransitionUI::Play(Animations BossTransitionUI::*animations) {
    Ref<BossTransitionUI> ui = Instance();
    if (!ui) return;
    for (const Ref<Animaatio>& animation : (*ui).*animations) animation->AloitaAlusta();
}
