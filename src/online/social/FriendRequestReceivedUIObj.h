#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Task.h"
#include "online/social/CloudResult.h"
#include "online/social/SocialUser.h"

class CanvasGroup;
class ConsultantPreviewUI;
class Text;

// Somebody who wants to be the player's friend, with a yes and a no.
class FriendRequestReceivedUIObj : public Component {
public:
    void Init(const SocialUser& sender);
    Routine<> OnRequestAcceptClicked();
    Routine<> OnRequestDeniedClicked();

private:
    Routine<> Answer(Task<CloudResult<>> answering);

    Ref<Text> username, userTag;
    Ref<ConsultantPreviewUI> consultantPreviewUI;
    Ref<CanvasGroup> buttons;  // closed while an answer is on its way
    FIELDS(username, userTag, consultantPreviewUI, buttons)

    SocialUser shown;
    METHODS(OnRequestAcceptClicked, OnRequestDeniedClicked)
    COMPONENT(FriendRequestReceivedUIObj, Component)
};
