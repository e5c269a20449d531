#pragma once

#include "engine/ui/Image.h"

class RewardHolderBase;

// What shows a reward in the place of a picture, such as a card with its frame and its rarity. It lies on the root of
// its template.
class RewardWidget : public Component {
public:
    virtual void ShowReward(const RewardHolderBase& reward) = 0;

    COMPONENT(RewardWidget, Component)
};

// A picture that shows one reward after another.
class RewardImage : public Image {
public:
    Ref<GameObject> cachedPrefab;  // the widget in its place

    COMPONENT(RewardImage, Image)
};

// Shows what a reward is: by its picture, or by the widget of that number if its kind has any.
void SetRewardImageOrPrefab(Image& originalImage, const RewardHolderBase& reward, int prefabIndex = 0);
