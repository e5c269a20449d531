#pragma once

#include "core/IInitPCObj.h"
#include "engine/objects/Component.h"

// One with an OnCreate of its own calls InitPCComponent::OnCreate() there.
class InitPCComponent : public Component, public IInitPCObj {
public:
    void OnCreate() override { AwaitControllers(); }

    COMPONENT(InitPCComponent, Component)
};
