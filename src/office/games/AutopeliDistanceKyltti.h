#pragma once

#include "engine/objects/Component.h"

class TextLabel;

// A sign in the sea that says how far the car has flown.
class AutopeliDistanceKyltti : public Component {
public:
    Ref<TextLabel> distanceteksti;

private:
    FIELDS(distanceteksti)
    COMPONENT(AutopeliDistanceKyltti, Component)
};
