#pragma once

#include "core/InitPCComponent.h"

class ConsultantPreviewUI;

// The consultant's button at the side of the screen, with the player's own on it. It leads to his building, and is
// there while he could travel or has brought something, and while somebody asks to be the player's friend. The office's
// button takes its place.
class ConsultantButton : public InitPCComponent {
public:
    void Init() override;

private:
    void RefreshConsultantNotification();
    void RefreshLook();
    void OnConsultantButtonClicked();

    Ref<ConsultantPreviewUI> consultantPreviewUI;
    Ref<GameObject> officeNotification;
    Ref<GameObject> tutorialFinger;  // until the player has sent him away for the first time
    FIELDS(consultantPreviewUI, officeNotification, tutorialFinger)
    METHODS(OnConsultantButtonClicked)
    COMPONENT(ConsultantButton, InitPCComponent)
};
