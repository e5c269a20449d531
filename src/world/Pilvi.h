#pragma once

#include "animation/MinMax.h"
#include "engine/objects/Component.h"

// A cloud drifts with the wind, and comes again from the other end of the sky.
class Pilvi : public Component {
public:
    void OnUpdate() override;

private:
    float nopeus = 0.12f;  // units a second to the right
    MinMax taivas{-136, -68};

    FIELDS(nopeus, taivas)
    COMPONENT(Pilvi, Component)
};
