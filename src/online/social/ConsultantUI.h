#pragma once

#include "engine/objects/Component.h"
#include "online/social/ConsultantData.h"

class ConsultantPreviewUI;
class Countdown;
class Text;

// The window of the player's consultant: what he wears, what that is worth to the friend whom he visits, and whether he
// is at home. Below him are the player's friends, see FriendListUI.
class ConsultantUI : public Component {
public:
    // To the shop where he is dressed.
    void OpenConsultantCustomizationUI();

    void OnEnable() override;

private:
    void RefreshLook();
    void SetConsultantStatus(ConsultantStatus status);

    Ref<ConsultantPreviewUI> consultantPreviewUI;
    Ref<Text> statusText, damageBonus;
    Ref<Countdown> consultantTimer;
    Ref<GameObject> isReadyObj;  // shown while he is at home
    FIELDS(consultantPreviewUI, statusText, damageBonus, consultantTimer, isReadyObj)
    METHODS(OpenConsultantCustomizationUI)
    COMPONENT(ConsultantUI, Component)
};
