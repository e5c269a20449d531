#pragma once

#include "engine/objects/Component.h"

// The button that leads to the cards. It comes with the map, or with the first card if that is sooner.
class CardsNappi : public Component {
public:
    void OnStart() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    FIELDS(nappi)
    COMPONENT(CardsNappi, Component)
};
