#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

class Button;
class Image;

// The car's horn. In the air there is nothing else left to do: it helps nobody, but the player may hold it down until
// it has no breath left.
class AutopeliBoostButton : public Component, public PressHandler {
public:
    void Init();
    void ToggleOn();
    void ToggleOff();

    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent& pointer) override;
    void OnUpdate() override;

private:
    void Vaikene();

    Ref<Button> button;
    Ref<Image> filledImg;
    float maxBoostAmount = 2.5f;  // seconds
    FIELDS(button, filledImg, maxBoostAmount)

    bool toottaa = false;
    float boostUsed = 0;
    COMPONENT(AutopeliBoostButton, Component)
};
