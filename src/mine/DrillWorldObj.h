#pragma once

#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"

// The drill at work on the ore.
class DrillWorldObj : public Component {
public:
    void OnDrillStart();
    void OnDrillEnd();
    void OnDrillDamage(const BigDouble& damage);

private:
    COMPONENT(DrillWorldObj, Component)
};
