#pragma once

#include "animation/MinMax.h"
#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"

// The drill at work on the ore.
class DrillWorldObj : public Component {
public:
    void OnDrillStart() { Object().SetActive(true); }
    void OnDrillEnd() { Object().SetActive(false); }
    void OnDrillDamage(const BigDouble& damage);

private:
    MinMaxVector2 luvut;  // where the damage is shown
    FIELDS(luvut)
    COMPONENT(DrillWorldObj, Component)
};
