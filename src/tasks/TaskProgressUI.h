#pragma once

#include "core/InitPCComponent.h"
#include "engine/routines/Routine.h"
#include "tasks/TaskData.h"

class FadeCanvasGroupAnimaatio;
class Image;
class Quest;
class Text;

// A small banner that comes up for two seconds whenever the player gets on with his main task or a quest. A tap on it
// opens the window where that stands.
class TaskProgressUI : public InitPCComponent {
public:
    void Init() override;
    void OnUIPainettu();

private:
    void OnMainTaskPiste(SuoritettavaTask& task) { OnPiste(task, false); }
    void OnQuestPoint(Quest& quest);
    void OnPiste(const SuoritettavaTask& task, bool isQuest);
    Routine<> NaytaUI(SuoritettavaTask task, bool isQuest);

    Ref<GameObject> banner;
    Ref<GameObject> dailytaskObjt;  // shown with a quest
    Ref<Text> progressteksti;
    Ref<Image> progresspalkki, taskKuva;
    Ref<FadeCanvasGroupAnimaatio> fadeAnim;
    FIELDS(banner, dailytaskObjt, progressteksti, progresspalkki, taskKuva, fadeAnim)

    TaskTyyppi edellisenTyyppi = TaskTyyppi::allCompleted;
    bool isPreviewQuest = false;
    METHODS(OnUIPainettu)
    COMPONENT(TaskProgressUI, InitPCComponent)
};
