#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"
#include "mine/DamageType.h"

class Boss;

// A boss as he stands before the mine. It goes with him.
class BossObject : public Component {
public:
    void Init(Boss& boss);
    void HandleDamage(DamageType type);
    // His middle, from which rewards and numbers rise.
    Vector2 CorePosition() const;

private:
    COMPONENT(BossObject, Component)
};
