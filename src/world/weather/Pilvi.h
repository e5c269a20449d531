#pragma once

#include "engine/objects/Component.h"
#include "foundation/numbers/MinMax.h"

// A cloud drifts with the wind, and comes again from the other end of the sky.
class Pilvi : public Component {
public:
    // In units a second, and between which ends of the sky.
    void Lahde(float uusiNopeus, MinMax uusiTaivas) {
        nopeus = uusiNopeus;
        taivas = uusiTaivas;
    }

    void OnUpdate() override;

private:
    float nopeus = 0.12f;  // units a second to the right
    MinMax taivas{-136, -68};

    FIELDS(nopeus, taivas)
    COMPONENT(Pilvi, Component)
};
