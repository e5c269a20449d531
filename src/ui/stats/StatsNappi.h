#pragma once

#include "engine/objects/Component.h"

class Text;

// The button that leads to the stats window, with the number of things to claim there. It comes with a level of the
// first planet.
class StatsNappi : public Component {
public:
    void OnStart() override;

private:
    void Refresh();

    Ref<GameObject> nappi, badge;
    Ref<Text> maara;
    FIELDS(nappi, badge, maara)
    COMPONENT(StatsNappi, Component)
};
