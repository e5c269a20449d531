#include "economy/powerups/PowerupUI.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "economy/powerups/PowerupControl.h"
#include "economy/powerups/PowerupData.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Lists.h"
#include "foundation/Timer.h"
#include "foundation/Unbuilt.h"
#include "tasks/TutorialControl.h"
#include "tasks/TutorialSaveData.h"

DEFINE_COMPONENT(PowerupUI)
DEFINE_COMPONENT(PowerupUIObj)

void PowerupUI::OnPowerupAloitettu(const Powerup& powerup) {
    if (Ref<PowerupUI> ui = Instance()) ui->uiObj.Make(&ui->Object())->OnPowerupAloitettu(powerup);
}

void PowerupUIObj::OnPowerupAloitettu(const Powerup& powerup) {
    nimiFadeAnim->InitJaAloitaAlusta();
    StartRoutine(PaivitaPowerupUI(powerup));

    std::vector<PowerupTyyppi>& known = TutorialControl::SaveData()->powerupTutorialsCompleted;
    if (IndexOf(known, powerup.data->type, -1) >= 0) return;
    UNBUILT;  // a notice says what it does
    known.push_back(powerup.data->type);
}

Routine<> PowerupUIObj::PaivitaPowerupUI(Powerup powerup) {
    uiKuva->SetSprite(powerup.data->uiSprite);
    powerupNimi->SetText(powerup.data->powerupName);
    while (powerup.timer->TimeLeft() > 0) {
        aikateksti->SetText(FormatTime(powerup.timer->TimeLeft()));
        co_await Seconds(0.5);
    }
    aikateksti->SetText(FormatTime(0));
    fadeAnim->OnAnimaatioPaadyssa.Add(this, &PowerupUIObj::Tuhoa);
    fadeAnim->AloitaAlusta();
}

void PowerupUIObj::Tuhoa() {
    World::Destroy(&Object());
}
