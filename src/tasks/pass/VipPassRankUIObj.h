#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class Button;
class Image;
class PriceButton;
class Text;
struct VipPassReward;

// One reward of a rank, on one of the two tracks. A tap on it claims it, once the player may.
class VipPassRewardUIObj : public Component {
public:
    void Init(int rewardRank, const VipPassReward& reward);
    void Refresh();
    bool CanClaim() const;

private:
    void OnClick();

    bool isPremium = false;
    Ref<Text> rewardAmount;
    Ref<Image> rewardImage;
    // While it is out of reach, the player's or nearly so, and when he has it.
    std::vector<Ref<GameObject>> lockedObjs, canClaimObjs, claimedObjs;
    Ref<GameObject> canClaimInput;
    FIELDS(isPremium, rewardAmount, rewardImage, lockedObjs, canClaimObjs, claimedObjs, canClaimInput)

    int rank = 0;
    METHODS(OnClick)
    COMPONENT(VipPassRewardUIObj, Component)
};

// A rank of the season pass with its two rewards. The next one above the player's own can be bought here.
class VipPassRankUIObj : public Component {
public:
    void Init(int newRank);
    int Rank() const { return rank; }
    bool HasUnclaimedRewards() const { return freeRewardObj->CanClaim() || premiumRewardObj->CanClaim(); }

private:
    void CheckRankStateChange();
    void ShowPrice();
    Routine<> OnPurchaseRankClick();

    Ref<Text> rankNumber;
    Ref<PriceButton> purchaseButton;
    std::vector<Ref<GameObject>> isCompletedObjs, purchaseRankObjs;
    Ref<VipPassRewardUIObj> freeRewardObj, premiumRewardObj;
    FIELDS(rankNumber, purchaseButton, isCompletedObjs, purchaseRankObjs, freeRewardObj, premiumRewardObj)

    int rank = 0;
    METHODS(OnPurchaseRankClick)
    COMPONENT(VipPassRankUIObj, Component)
};

// The last row: the levels beyond the last rank. Each brings the same reward again.
class VipPassBonusRewardUIObj : public Component {
public:
    void Init();

private:
    void Refresh();
    void OnClaimRewardClick();

    Ref<Image> rewardImg, xpProgressBar;
    Ref<Text> rewardAmount, rewardsLeftText, xpProgressText;
    std::vector<Ref<GameObject>> lockedObjs, canClaimObjs;
    FIELDS(rewardImg, xpProgressBar, rewardAmount, rewardsLeftText, xpProgressText, lockedObjs, canClaimObjs)
    METHODS(OnClaimRewardClick)
    COMPONENT(VipPassBonusRewardUIObj, Component)
};
