#pragma once

#include "engine/objects/Component.h"

class Image;

// Lets a picture show the planet that the player moves to next.
class NextPlanetImage : public Component {
public:
    void OnCreate() override;

private:
    Ref<Image> planetImage;
    FIELDS(planetImage)
    COMPONENT(NextPlanetImage, Component)
};
