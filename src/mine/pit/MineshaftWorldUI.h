#pragma once

#include "engine/objects/Component.h"
#include "progression/chests/ChestType.h"

class Image;
class Text;

// Stands before the building over the mine when it can be raised: the chest that this brings, and the button for it.
class MineshaftWorldUI : public Component {
public:
    Ref<GameObject> buildingUpgradeObjs;
    void SetBuildingRewardChest(ChestType chest);

    void OnStart() override;

    void OnClaimTierRewardClick();

private:
    Ref<Image> buildingUpgradeReward;
    Ref<Text> buildingUpgradeRewardText;
    Ref<GameObject> leaderboardWorldUI;  // an event's
    FIELDS(leaderboardWorldUI, buildingUpgradeObjs, buildingUpgradeReward, buildingUpgradeRewardText)

    METHODS(OnClaimTierRewardClick)
    COMPONENT(MineshaftWorldUI, Component)
};
