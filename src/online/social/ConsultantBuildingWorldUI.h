#pragma once

#include <vector>

#include "core/InitPCComponent.h"

class CharacterCustomizationModule;
class Countdown;
class Image;
class RewardHolderUI;
class Text;

// The office of the player's own consultant: a briefcase beside the shaft. It shows from afar whether he is at home,
// with whom he stays and for how long, and what he has brought back. A tap fetches that, or leads to his window.
class ConsultantBuildingWorldUI : public InitPCComponent {
public:
    void Init() override;
    void OnClicked();

private:
    enum class UIState { locked, available, away, claimReward };
    static UIState LoadUIState();
    void SetState(UIState newState);
    void RefreshState() { SetState(LoadUIState()); }
    void RefreshLockedState();
    void RefreshUserUI();
    void RefreshAwayUI();
    void RefreshClaimRewardUI();
    static bool HasJustSetOut();
    void ClaimReward();
    void CheckTutorialState();

    Ref<GameObject> lockedObjs, availableObjs, awayObjs, claimRewardObjs;  // each only seen in its state
    std::vector<Ref<CharacterCustomizationModule>> ownConsultants;
    Ref<Text> tierNeeded, username;
    Ref<Countdown> awayTimeRemaining;
    Ref<Image> awayRewardImage;  // what he will bring
    Ref<CharacterCustomizationModule> awayFriendConsultantModel;
    Ref<RewardHolderUI> claimReward;  // what he has brought
    Ref<GameObject> tutorialFinger;
    FIELDS(lockedObjs, availableObjs, awayObjs, claimRewardObjs, ownConsultants, tierNeeded, username,
           awayTimeRemaining, awayRewardImage, awayFriendConsultantModel, claimReward, tutorialFinger)

    UIState state = UIState::locked;
    METHODS(OnClicked)
    COMPONENT(ConsultantBuildingWorldUI, InitPCComponent)
};
