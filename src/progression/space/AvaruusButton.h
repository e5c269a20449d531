#pragma once

#include "core/InitPCComponent.h"

class Image;

// The player's own planet beside the street, and the way out to space. It comes with the planet's map.
class AvaruusButton : public InitPCComponent {
public:
    void Init() override;

private:
    void CheckIfUnlocked();

    Ref<GameObject> button;
    Ref<Image> planetImg;
    FIELDS(button, planetImg)
    COMPONENT(AvaruusButton, InitPCComponent)
};
