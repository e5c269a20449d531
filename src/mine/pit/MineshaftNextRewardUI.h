#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class CanvasGroup;
class Image;
class Text;
struct MineLevelMilestone;

// Tells a player at the bottom of the pit what waits farther down, and on which level.
class MineshaftNextRewardUI : public Component {
public:
    void Init(const MineLevelMilestone& milestone);
    void SetAlpha(float alpha);

private:
    Asset<Sprite> hiddenImage;  // of a reward that is a secret
    Ref<CanvasGroup> canvasGroup;
    Ref<Image> nextRewardImage;
    Ref<Text> nextRewardLevel;
    FIELDS(hiddenImage, canvasGroup, nextRewardImage, nextRewardLevel)

    COMPONENT(MineshaftNextRewardUI, Component)
};
