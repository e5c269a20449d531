#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "online/social/SocialUser.h"

class ConsultantPreviewUI;
class Countdown;
class FriendPreviewWindow;
class Image;
class SunnyTile;
class Text;

// A friend in the list: who he is, how far he has come, and what the player's consultant would bring back from him; or
// that he is there now.
class FriendUIObj : public Component {
public:
    // `isInviting` is the only friend of somebody who has yet to find others: he asks for a visit.
    void Init(const SocialUser& newFriend, bool isInviting);
    // Shows more of him, and sends the consultant.
    void OnFriendClicked();

private:
    void RefreshConsultantStatusUI();

    Ref<Text> username, damageBonus, maxPlanetReached, userTag, rewardAmount;
    Ref<Image> rewardImage;
    Ref<ConsultantPreviewUI> consultantPreviewUI;
    Ref<Countdown> timeLeft;
    Template<FriendPreviewWindow> friendPreviewWindow;
    // While the player's consultant is at home, and while he is with this friend.
    std::vector<Ref<GameObject>> consultantAvailableObjs, consultantSentToUserObjs;
    Ref<SunnyTile> tile;
    std::vector<Ref<GameObject>> invitingObjs, otherwiseObjs;
    Ref<GameObject> tutorialFinger;
    FIELDS(username, damageBonus, maxPlanetReached, userTag, rewardAmount, rewardImage, consultantPreviewUI, timeLeft,
           friendPreviewWindow, consultantAvailableObjs, consultantSentToUserObjs, tile, invitingObjs, otherwiseObjs,
           tutorialFinger)

    SocialUser shown;
    METHODS(OnFriendClicked)
    COMPONENT(FriendUIObj, Component)
};
