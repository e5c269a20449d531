#pragma once

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/ui/CanvasGroup.h"

// Shows one window at a time over a shade. Windows are templates with a CanvasGroup, which lets them fade.
class Windows : public Component {
public:
    void Open(Template<CanvasGroup> window);
    void Close();

    // The phone's back key closes the window too.
    void OnUpdate() override;

private:
    Routine<void> Appear(Ref<CanvasGroup> window);
    Routine<void> Leave(Ref<CanvasGroup> window);

    Ref<GameObject> shade;
    Ref<CanvasGroup> open;
    RoutineHandle appearing;

    FIELDS(shade)
    METHODS(Open, Close)
    COMPONENT(Windows, Component)
};
