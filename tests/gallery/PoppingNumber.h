#pragma once

#include "engine/render/TextLabel.h"

// Lets a text of the world rise, fade and be gone.
class PoppingNumber : public Component {
public:
    void OnStart() override;

private:
    Routine<void> Rise();

    float height = 1.4f, seconds = 0.8f;

    FIELDS(height, seconds)
    COMPONENT(PoppingNumber, Component)
};
