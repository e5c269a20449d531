#pragma once

#include <vector>

#include "core/InitPCComponent.h"
#include "engine/data/Template.h"
#include "engine/numbers/Geometry.h"

class Animaatio;
class Image;
class Text;

// The event's keys on its main screen: those that the player has, those still to come, and what the next one brings. A
// new one shows for a moment what it has brought.
class EventProgressUI : public InitPCComponent {
public:
    void Init() override;
    void OnUIClicked();

private:
    void OnKeysChanged();
    void RefreshKeyProgressUI();
    void HandleNextKeyReward();
    void ShowReward(int key, bool isWon);

    Ref<Text> keysCollectedText;
    Template<Image> keyObj;
    Ref<GameObject> keyParentTr;
    Color keyLockedColor, keyUnlockedColor;
    Ref<Image> nextKeyRewardImg;
    Ref<GameObject> nextKeyRewardUnlockedObj;
    Ref<Animaatio> nextKeyRewardAnimation;
    float keyRewardAnimationCooldown = 3;
    FIELDS(keysCollectedText, keyObj, keyParentTr, keyLockedColor, keyUnlockedColor, nextKeyRewardImg,
           nextKeyRewardUnlockedObj, nextKeyRewardAnimation, keyRewardAnimationCooldown)

    std::vector<Ref<Image>> keyProgressImages;
    METHODS(OnUIClicked)
    COMPONENT(EventProgressUI, InitPCComponent)
};
