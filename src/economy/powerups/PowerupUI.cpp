#include "economy/powerups/PowerupUI.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "economy/notices/SlidingNotificationUI.h"
#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Lists.h"
#include "foundation/Timer.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"

DEFINE_COMPONENT(PowerupUI)
DEFINE_COMPONENT(PowerupUIObj)

void PowerupUI::OnPowerupAloitettu(const Powerup& powerup) {
    if (Ref<PowerupUI> ui = Instance()) ui->uiObj.Make(&ui->Object())->OnPowerupAloitettu(powerup);
}

void PowerupUIObj::OnPowerupAloitettu(const Powerup& powerup) {
    const PowerupData& data = *powerup.data;
    timer = powerup.timer;
    uiKuva->SetSprite(data.uiSprite);
    powerupNimi->SetText(data.powerupName);
    nimiFadeAnim->InitJaAloitaAlusta();
    fadeAnim->OnAnimaatioPaadyssa.Add(this, &PowerupUIObj::Tuhoa);
    PaivitaPowerupUI();
    CallLater(&PowerupUIObj::PaivitaPowerupUI, 0.5f, 0.5f);

    std::vector<PowerupTyyppi>& known = TutorialControl::SaveData()->powerupTutorialsCompleted;
    if (data.firstTimeDescription.key.empty() || IndexOf(known, data.type, -1) >= 0) return;
    known.push_back(data.type);
    if (Ref<SlidingNotificationUI> notices = SlidingNotificationUI::Instance()) {
        notices->LisaaJonoon(
            {MineNotificationType::general, data.powerupName, data.firstTimeDescription, data.uiSprite}, true);
    }
}

// Also while a window or the mining view hides it.
void PowerupUIObj::PaivitaPowerupUI() {
    aikateksti->SetText(FormatTime(timer->TimeLeft()));
    if (timer->TimeLeft() > 0) return;
    CancelCall(&PowerupUIObj::PaivitaPowerupUI);
    if (!Shown()) return Tuhoa();
    fadeAnim->AloitaAlusta();
}

void PowerupUIObj::Tuhoa() {
    World::Destroy(&Object());
}
