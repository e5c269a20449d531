#pragma once

#include <string>

#include "core/InitPCComponent.h"

class Image;
class PriceButton;
class RewardHolderUI;
class Text;

// The page of an event's mine shop that sells pickaxes, a few at a time. After some purchases it has a gift for the
// player, and sells nothing more until he has taken that.
class PickaxeShopUI : public InitPCComponent {
public:
    void Init() override;

    void OnPurchaseButtonClicked();
    void OnClaimMilestoneRewardClicked();

private:
    void Refresh();
    void RefreshMilestone();

    Ref<Image> pickaxeImage;
    Ref<Text> description, pickaxesAddition;
    Ref<PriceButton> purchaseButton;
    Ref<GameObject> soldOut;
    Ref<GameObject> milestoneObjs, claimButton;
    Ref<Image> milestoneFillImage;
    Ref<Text> milestoneProgress;
    Ref<RewardHolderUI> milestoneReward;
    FIELDS(pickaxeImage, description, pickaxesAddition, purchaseButton, soldOut, milestoneObjs, claimButton,
           milestoneFillImage, milestoneProgress, milestoneReward)

    std::string usualDescription;
    METHODS(OnPurchaseButtonClicked, OnClaimMilestoneRewardClicked)
    COMPONENT(PickaxeShopUI, InitPCComponent)
};
