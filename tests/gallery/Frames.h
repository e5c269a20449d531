#pragma once

#include "engine/render/SpriteRenderer.h"

// Shows pictures one after the other, again and again: a flag in the wind, a cat's tail.
class Frames : public Component {
public:
    void OnEnable() override;

private:
    Routine<void> Show();

    std::vector<Asset<Sprite>> pictures;
    float each = 0.1f;  // seconds

    FIELDS(pictures, each)
    COMPONENT(Frames, Component)
};
