#pragma once

#include "engine/objects/Component.h"

// A layer of stars behind the planets: the farther it is, the less it moves with them.
class AvaruusParallax : public Component {
public:
    void Move();

private:
    Ref<GameObject> contentTransform;
    float TransformMultiplier = 0.1f;
    FIELDS(contentTransform, TransformMultiplier)
    METHODS(Move)
    COMPONENT(AvaruusParallax, Component)
};
