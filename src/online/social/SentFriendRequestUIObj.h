#pragma once

#include "engine/objects/Component.h"

class ConsultantPreviewUI;
class Text;
struct SocialUser;

// Somebody whom the player has asked to be his friend, and who hasn't answered yet.
class SentFriendRequestUIObj : public Component {
public:
    void Init(const SocialUser& receiver);

private:
    Ref<Text> username, userTag;
    Ref<ConsultantPreviewUI> consultantPreviewUI;
    FIELDS(username, userTag, consultantPreviewUI)
    COMPONENT(SentFriendRequestUIObj, Component)
};
