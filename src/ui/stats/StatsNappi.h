#pragma once

#include "core/InitPCComponent.h"

// The button that leads to the stats window. It comes with a level of the first planet.
class StatsNappi : public InitPCComponent {
public:
    void Init() override;

private:
    void CheckIfUnlocked();

    Ref<GameObject> nappi;
    FIELDS(nappi)
    COMPONENT(StatsNappi, InitPCComponent)
};
