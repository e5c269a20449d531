#pragma once

#include "engine/objects/Component.h"

// The button that leads to the cards. It comes with the first main task, under a padlock until there is a card.
class CardsNappi : public Component {
public:
    void OnStart() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    FIELDS(nappi)
    COMPONENT(CardsNappi, Component)
};
