#pragma once

#include "core/inventory/RewardHolder.h"
#include "progression/chests/ChestType.h"
#include "ui/rewards/RewardImage.h"

// A chest among rewards. A tap on it tells what is inside.
class ChestUIObj : public RewardWidget {
public:
    void Init(ChestType type);
    void ShowReward(const RewardHolderBase& reward) override { Init(ChestType(reward.alatyyppi)); }
    void OpenPreviewInfo();

private:
    Ref<Image> chestImage;
    Ref<GameObject> inputObjs;             // takes the taps, where there is something to tell
    bool alwaysUseDefaultGameData = true;  // it is one of the main game, also when an event shows it
    bool isLarge = false;
    FIELDS(chestImage, inputObjs, alwaysUseDefaultGameData, isLarge)

    ChestType chestType = ChestType::wooden;

    METHODS(OpenPreviewInfo)
    COMPONENT(ChestUIObj, RewardWidget)
};
