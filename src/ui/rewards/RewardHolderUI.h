#pragma once

#include <string>

#include "engine/objects/Component.h"

class Image;
class Text;
class RewardHolder;

// Shows one reward: its picture, and how much of it there is.
class RewardHolderUI : public Component {
public:
    void Aseta(const RewardHolder& reward);
    // The same where there is room to say that so many minutes are those of his income.
    void AsetaSanoin(const RewardHolder& reward);
    void SetRewardText(const std::string& text);

private:
    Ref<Text> rewardTeksti;
    Ref<Image> mainImg;

    FIELDS(rewardTeksti, mainImg)
    COMPONENT(RewardHolderUI, Component)
};
