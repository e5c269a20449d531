#pragma once

#include "engine/objects/Component.h"
#include "platform/Offerwall.h"

// Brings the player the diamonds that he has earned on the offer wall.
class OfferwallRewardHandler : public Component {
public:
    void StartCheckingForRewards();
    void OnDestroy() override;
    // For developers: lets the wall owe the player so much more, and brings it.
    void AwardOfferwallCurrency(int amount);

private:
    void AskNowAndThen();
    void AskForBalance();
    void OnBalance(int balance);
    void Collect();
    void OnSpent(bool wasThere);
    int Book();

    Ref<Offerwall> wall;
    int rewardAmountInProgress = 0;  // shown to the player, but not his yet
    bool isSpending = false;
    METHODS(AwardOfferwallCurrency)
    COMPONENT(OfferwallRewardHandler, Component)
};
