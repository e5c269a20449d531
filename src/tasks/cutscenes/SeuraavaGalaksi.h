#pragma once

#include "engine/objects/Component.h"

// Where the next galaxy is seen as the player flies there.
class SeuraavaGalaksi : public Component {
public:
    void OnStart() override;

private:
    COMPONENT(SeuraavaGalaksi, Component)
};
