#pragma once

#include <memory>

#include "core/InitPCComponent.h"
#include "engine/numbers/Geometry.h"

class Animaatio;
class FortuneWheelSpinLoader;
class SpriteRenderer;
class Text;

// Leads to the fortune wheel, and tells how many spins are left. It is there as soon as the player has come that far.
class FortuneWheelButton : public InitPCComponent {
public:
    void Init() override;
    void OpenUI();

private:
    void Refresh();

    Ref<GameObject> button;
    Ref<Text> spinsLeft;
    Ref<Animaatio> spinAnimation;  // calls the player while he can spin
    FIELDS(button, spinsLeft, spinAnimation)

    std::shared_ptr<FortuneWheelSpinLoader> spinLoader;
    METHODS(OpenUI)
    COMPONENT(FortuneWheelButton, InitPCComponent)
};

// The wheel itself, as it stands in the street. An event's street has another place for it.
class FortuneWheelWorldUI : public FortuneWheelButton {
public:
    void Init() override;

private:
    Ref<SpriteRenderer> rim;  // takes the event's colour
    Vector2 placeInEvents;
    int orderInEvents = 0;
    FIELDS(rim, placeInEvents, orderInEvents)
    COMPONENT(FortuneWheelWorldUI, FortuneWheelButton)
};
