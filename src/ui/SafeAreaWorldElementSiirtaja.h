#pragma once

#include "engine/objects/Component.h"

// Raises something that belongs to the world above the bar at the lower end of some phones.
class SafeAreaWorldElementSiirtaja : public Component {
public:
    void OnCreate() override;

private:
    COMPONENT(SafeAreaWorldElementSiirtaja, Component)
};
