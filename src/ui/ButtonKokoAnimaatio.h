#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

// Makes something smaller while it is pressed: its own object, or another that lies on it.
class ButtonKokoAnimaatio : public Component, public PressHandler {
public:
    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent& pointer) override;
    void OnCreate() override;

private:
    float suhteellinenPienennys = 0.05f;  // by this share of its size
    Ref<GameObject> rTr;                  // what gets smaller; its own object if none
    FIELDS(suhteellinenPienennys, rTr)

    Vector2 normaaliarvo;
    COMPONENT(ButtonKokoAnimaatio, Component)
};
