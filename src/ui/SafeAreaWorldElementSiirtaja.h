#pragma once

#include "engine/objects/Component.h"

// Raises something that belongs to the world where a bar at the lower end of the phone lifts the buttons towards it.
class SafeAreaWorldElementSiirtaja : public Component {
public:
    void OnCreate() override;

private:
    COMPONENT(SafeAreaWorldElementSiirtaja, Component)
};
