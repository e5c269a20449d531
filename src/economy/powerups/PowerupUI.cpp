#include "economy/powerups/PowerupUI.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/lists/Lists.h"
#include "foundation/time/Countdown.h"
#include "foundation/time/Timer.h"
#include "mine/display/SlidingNotificationUI.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"

DEFINE_COMPONENT(PowerupUI)
DEFINE_COMPONENT(PowerupUIObj)

namespace {

void ExplainOnce(const PowerupData& data) {
    if (!PowerupUI::IsNew(data)) return;
    TutorialControl::SaveData()->powerupTutorialsCompleted.push_back(data.type);
    if (Ref<SlidingNotificationUI> notices = SlidingNotificationUI::Instance()) {
        notices->LisaaJonoon(
            {MineNotificationType::firstPowerup, data.powerupName, data.firstTimeDescription, data.uiSprite}, true);
    }
}

}  // namespace

bool PowerupUI::IsNew(const PowerupData& data) {
    return !data.firstTimeDescription.key.empty() &&
           !Contains(TutorialControl::SaveData()->powerupTutorialsCompleted, data.type);
}

void PowerupUI::OnPowerupAloitettu(const Powerup& powerup) {
    Ref<PowerupUI> ui = Instance();
    if (!ui) return;
    ui->uiObj.Make(&ui->Object())->Nayta(powerup);
    ExplainOnce(*powerup.data);
}

void PowerupUI::OnPowerupLopetettu(const Powerup& powerup) {
    for (const Ref<PowerupUIObj>& entry : World::FindAll<PowerupUIObj>(GameObject::Hidden::Include)) {
        entry->OnPowerupLopetettu(powerup);
    }
}

void PowerupUIObj::Nayta(const Powerup& powerup) {
    const PowerupData& data = *powerup.data;
    timer = powerup.timer;
    uiKuva->SetSprite(data.uiSprite);
    powerupNimi->SetText(data.powerupName);
    nimiFadeAnim->InitJaAloitaAlusta();
    fadeAnim->OnAnimaatioPaadyssa.Add(this, &PowerupUIObj::Tuhoa);
    aikateksti->Follow(timer);
}

// Nothing fades behind a window or the mining view.
void PowerupUIObj::OnPowerupLopetettu(const Powerup& powerup) {
    if (powerup.timer != timer) return;
    if (!Shown()) return Tuhoa();
    fadeAnim->AloitaAlusta();
}

void PowerupUIObj::Tuhoa() {
    World::Destroy(&Object());
}
