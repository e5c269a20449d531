#pragma once

#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"
#include "foundation/numbers/MinMax.h"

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
