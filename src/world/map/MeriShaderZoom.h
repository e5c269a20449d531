#pragma once

#include "engine/objects/Component.h"
#include "foundation/numbers/MinMax.h"

// Lets the sea grow deeper in colour the farther the player looks from, so that the islands stand out.
class MeriShaderZoom : public Component {
public:
    void OnCreate() override;
    // For half the height that the camera sees.
    void AsetaMaterial(float zoom);

private:
    void OnKameraaZoomattu();

    MinMax zoomRajat{3, 40};
    float syvyys = 0.22f;  // how dark it gets, from 0 to 1
    FIELDS(zoomRajat, syvyys)
    COMPONENT(MeriShaderZoom, Component)
};
