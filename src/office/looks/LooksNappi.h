#pragma once

#include "engine/objects/Component.h"

// The shirt below the mine, which opens the shop for looks. It is promised to new players with a padlock.
class LooksNappi : public Component {
public:
    void OnStart() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    FIELDS(nappi)
    COMPONENT(LooksNappi, Component)
};
