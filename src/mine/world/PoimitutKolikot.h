#pragma once

#include "engine/numbers/BigDouble.h"
#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

// Tells the player what the coins before the mine have brought. All that he gets in one moment is one number, or a rich
// mine would bury itself under them.
class PoimitutKolikot : public Component {
public:
    // With the multiplier that made it so much; 1 for none.
    void Add(const BigDouble& reward, Vector2 place, float multiplier);

    void OnLateUpdate() override;

private:
    BigDouble sum;
    int count = 0;
    Vector2 places;  // of all together
    float shownMultiplier = 1;

    COMPONENT(PoimitutKolikot, Component)
};
