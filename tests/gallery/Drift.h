#pragma once

#include "engine/objects/Component.h"

// Moves on and on, and turns: clouds, birds, the windmill's sails. What has left at one side comes back at the other.
class Drift : public Component {
public:
    void OnUpdate() override;

private:
    float speed = 0;            // units a second, to the right
    float left = 0, right = 0;  // where it turns up and where it leaves
    float turn = 0;             // degrees a second

    FIELDS(speed, left, right, turn)
    COMPONENT(Drift, Component)
};
