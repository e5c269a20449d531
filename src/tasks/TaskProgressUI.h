#pragma once

#include "core/InitPCComponent.h"
#include "engine/routines/Routine.h"
#include "tasks/TaskData.h"

class FadeCanvasGroupAnimaatio;
class Image;
class Text;

// A small banner that comes up for two seconds whenever the player gets on with his main task. A tap on it opens the
// tasks window.
class TaskProgressUI : public InitPCComponent {
public:
    void Init() override;
    void OnUIPainettu();

private:
    void OnMainTaskPiste(SuoritettavaTask& task);
    Routine<> NaytaUI(SuoritettavaTask task);

    Ref<GameObject> banner;
    Ref<Text> progressteksti;
    Ref<Image> progresspalkki, taskKuva;
    Ref<FadeCanvasGroupAnimaatio> fadeAnim;
    FIELDS(banner, progressteksti, progresspalkki, taskKuva, fadeAnim)

    TaskTyyppi edellisenTyyppi = TaskTyyppi::allCompleted;
    METHODS(OnUIPainettu)
    COMPONENT(TaskProgressUI, InitPCComponent)
};
