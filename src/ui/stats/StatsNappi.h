#pragma once

#include "engine/objects/Component.h"

// The button that leads to the stats window. It comes with a level of the first planet.
class StatsNappi : public Component {
public:
    void OnStart() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    FIELDS(nappi)
    COMPONENT(StatsNappi, Component)
};
