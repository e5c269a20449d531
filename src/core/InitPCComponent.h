#pragma once

#include "core/IInitPCObj.h"
#include "engine/objects/Component.h"

// The base of those that have no other one. One with an OnCreate of its own calls InitPCComponent::OnCreate() there.
class InitPCComponent : public Component, public IInitPCObj {
public:
    void OnCreate() override;

    COMPONENT(InitPCComponent, Component)
};
