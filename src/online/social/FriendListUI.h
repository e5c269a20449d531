#pragma once

#include <string>
#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class FriendRequestReceivedUIObj;
class FriendUIObj;
class ScrollView;
class SentFriendRequestUIObj;
class SunnyTile;
class Text;

// The player's friends, in the window of his consultant: who he is for them, who they are, who wants to be one, and
// whom he has asked. It shows at once whoever is known, and what others do as soon as the cloud tells of it.
//
// Whoever has no friend yet sees the one from the start, what to do next, and seats for those he knows.
class FriendListUI : public Component {
public:
    // For which the player waits for the cloud before he is told that it doesn't answer.
    static constexpr double SECONDS_FOR_ANSWERS = 5, SECONDS_FOR_SIGN_IN = 10;

    void RefreshFriendsUI();

    // -- buttons --

    void OnAddFriendClicked();
    void OnShareToFriendsClicked();
    void OnCopyToClipboardClicked();
    // To those who want to be friends, below all others.
    void OnRequestsClicked();

    void OnEnable() override;
    void OnDisable() override;

private:
    Routine<> KeepConnected();
    Routine<> SignIn();
    void Tell(const std::string& newNotice);
    void RefreshUserUI();
    void ShowNextStep(bool isNewcomer);

    static bool IsOnlineOrTellsSo();
    Routine<> SendFriendRequest(std::string code);

    Ref<Text> friendCode, friendCount, addFriendRewardText, requestCount;
    Ref<Text> question, notice;  // what is wrong with the connection, in the place of a friendly question
    Template<FriendUIObj> friendPrefab;
    Template<FriendRequestReceivedUIObj> requestPrefab;
    Template<SentFriendRequestUIObj> sentRequestPrefab;
    Ref<GameObject> friendParentTransform, requestParentTransform, sentRequestParentTransform;
    Ref<GameObject> requestsTitle, sentRequestsTitle, requestsButton;
    Ref<SunnyTile> codeTile;                // with all that brings friends
    std::vector<Ref<GameObject>> codeObjs;  // only with a code
    Ref<GameObject> shareButton;            // and where the game has a page
    Ref<GameObject> firstFriendObj, seats;
    Ref<ScrollView> list;
    FIELDS(friendCode, friendCount, addFriendRewardText, requestCount, question, notice, friendPrefab, requestPrefab,
           sentRequestPrefab, friendParentTransform, requestParentTransform, sentRequestParentTransform, requestsTitle,
           sentRequestsTitle, requestsButton, codeTile, codeObjs, shareButton, firstFriendObj, seats, list)

    std::vector<Ref<FriendUIObj>> friendUIObjs;
    std::vector<Ref<FriendRequestReceivedUIObj>> requestUIObjs;
    std::vector<Ref<SentFriendRequestUIObj>> sentUIObjs;
    METHODS(OnAddFriendClicked, OnShareToFriendsClicked, OnCopyToClipboardClicked, OnRequestsClicked)
    COMPONENT(FriendListUI, Component)
};
