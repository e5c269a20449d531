#pragma once

#include "engine/objects/Component.h"

// Fills the picture on its object again and again, as what is being made does.
class FillingImage : public Component {
public:
    void OnUpdate() override;

private:
    float seconds = 3;

    FIELDS(seconds)
    COMPONENT(FillingImage, Component)
};
