#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/numbers/Geometry.h"
#include "engine/routines/Routine.h"
#include "office/StatsTauluDialogit.h"
#include "world/weather/Saatilat.h"

enum class GameEvent : int;

class FadeAnimaatio;
class Image;
class Text;

// The notice board beside the office: how warm it is, the weather, the date, and every minute another piece of news.
// Numbers in it go on counting. The best players hang there, too.
class InfoScreenWorldUI : public InitPCComponent {
public:
    void Init() override;
    void UpdateRandomInfoText();
    // What is written there, as it suits the board.
    void SetTextColors(Color vari);
    // Tells of an event instead of the news, until that is over.
    void SetEventTexts(GameEvent type);
    void SetEventObjs(bool setActive);
    void OnOpenLeaderboardsClicked();

private:
    void UpdateTemperature();
    void UpdateDate();
    void OnWeatherChanged(Saatilat weatherState);
    Routine<> ShowLine();

    Asset<StatsTauluDialogit> dialogi;
    Ref<Text> saaTeksti, pvmTeksti, paaTeksti;
    Ref<Image> saaImg;
    Ref<FadeAnimaatio> paatekstiFadeAnim;
    Ref<GameObject> mainObjs, eventObjects;  // the news, or the event's name
    Ref<Text> eventNameText;
    FIELDS(dialogi, saaTeksti, pvmTeksti, paaTeksti, saaImg, paatekstiFadeAnim, mainObjs, eventObjects, eventNameText)

    const TauluDialogiBase* currentDialogue = nullptr;
    RoutineHandle showing;
    METHODS(UpdateRandomInfoText, OnOpenLeaderboardsClicked)
    COMPONENT(InfoScreenWorldUI, InitPCComponent)
};
