#pragma once

#include <vector>

#include "engine/routines/Routine.h"
#include "online/social/SocialUser.h"
#include "ui/CustomWindow.h"

class ConsultantPreviewUI;
class Image;
class PriceButton;
class Text;

// One friend: what his consultant is worth when he comes, and what the player's own would bring back from him. From
// here the player sends him over, or says goodbye to the friend.
class FriendPreviewWindow : public CustomWindow {
public:
    void ApplySetup(const SocialUser& newFriend);
    Routine<> OnSendConsultantClicked();
    Routine<> OnRemoveFriendClicked();

private:
    // The button tells when he will be back.
    void RefreshConsultantStatus();

    Ref<Text> username, friendCode, maxPlanetReached, consultantDamageBonus, consultantsSent, consultantVisitTime,
        rewardAmount;
    Ref<Image> rewardImage;
    Ref<ConsultantPreviewUI> consultantPreview;
    Ref<PriceButton> sendConsultantButton;
    Ref<GameObject> removeFriendObj;  // with his code; the friend from the start can't go
    Ref<GameObject> tutorialFinger;
    FIELDS(username, friendCode, maxPlanetReached, consultantDamageBonus, consultantsSent, consultantVisitTime,
           rewardAmount, rewardImage, consultantPreview, sendConsultantButton, removeFriendObj, tutorialFinger)

    SocialUser shown;
    METHODS(OnSendConsultantClicked, OnRemoveFriendClicked)
    COMPONENT(FriendPreviewWindow, CustomWindow)
};
