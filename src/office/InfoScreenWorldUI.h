#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/routines/Routine.h"
#include "office/StatsTauluDialogit.h"
#include "world/Saatilat.h"

class FadeAnimaatio;
class Image;
class Text;

// The notice board beside the office: how warm it is, the weather, and every minute another piece of news. Numbers in
// it go on counting.
class InfoScreenWorldUI : public InitPCComponent {
public:
    void Init() override;
    void UpdateRandomInfoText();

private:
    void UpdateTemperature();
    void OnWeatherChanged(Saatilat weatherState);
    Routine<> ShowLine();

    Asset<StatsTauluDialogit> dialogi;
    Ref<Text> saaTeksti, paaTeksti;
    Ref<Image> saaImg;
    Ref<FadeAnimaatio> paatekstiFadeAnim;
    FIELDS(dialogi, saaTeksti, paaTeksti, saaImg, paatekstiFadeAnim)

    const TauluDialogiBase* currentDialogue = nullptr;
    RoutineHandle showing;
    METHODS(UpdateRandomInfoText)
    COMPONENT(InfoScreenWorldUI, InitPCComponent)
};
