#pragma once

#include "engine/objects/Component.h"

// Where the galaxy hangs that the player moves to next.
class NextGalaxyImage : public Component {
public:
    void OnStart() override;

private:
    COMPONENT(NextGalaxyImage, Component)
};
