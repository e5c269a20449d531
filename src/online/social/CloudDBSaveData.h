#pragma once

#include <optional>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "core/save/ISaveFile.h"
#include "online/social/SocialUser.h"

// The player's friends and consultants: the file "CloudDBData", which the main game and its events share.
class CloudDBSaveData : public ISaveFile {
public:
    // A new player has one friend.
    CloudDBSaveData();

    std::string username = "player";
    Friends friends;
    // Who visits, by his id, and for how many more seconds.
    std::vector<std::pair<std::string, double>> activeConsultantsSaveData;

    // -- the player's own consultant --

    ConsultantLook selectedConsultantCustomizations;
    std::set<std::string> ownedConsultantCustomizations;
    double consultantAwayTimeLeft = 0;  // in seconds; 0 when he is at home
    std::string consultantSentFriendID;
    double consultantSentStartTime = 0;  // how many seconds his last journey takes
    std::optional<RewardHolder> unclaimedReturnReward;

    int consultantsSentToDemoUser = 0;
    int friendAddedRewardClaimed = 0;  // 1 once the player had his reward for the first friend

    FIELDS(username, friends, activeConsultantsSaveData, consultantAwayTimeLeft, selectedConsultantCustomizations,
           ownedConsultantCustomizations, consultantsSentToDemoUser, unclaimedReturnReward, friendAddedRewardClaimed,
           consultantSentFriendID, consultantSentStartTime)
    RECORD(CloudDBSaveData, ISaveFile)
};
