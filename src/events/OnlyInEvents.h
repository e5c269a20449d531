#pragma once

#include "engine/objects/Component.h"

// Its object isn't there in the main game.
class OnlyInEvents : public Component {
public:
    void OnCreate() override;

private:
    COMPONENT(OnlyInEvents, Component)
};
