#pragma once

#include "core/InitPCComponent.h"

class Animaatio;
class Countdown;
class Image;
class ParticleSystem;
class Text;

// The panel below an event's mine: how many pickaxes the player has, how worn the one in his hand is, and when the next
// one comes.
class PickaxeWorldUI : public InitPCComponent {
public:
    void Init() override;

private:
    void RefreshUI();
    void OnPickaxeFullyUsed();

    Ref<Image> pickaxeMainImage, durability;
    Ref<Text> inventoryAmount;
    Ref<ParticleSystem> pickaxeBreak;
    Ref<Animaatio> pickaxeAnimation;
    Ref<Countdown> loadTimeLeft;
    Ref<GameObject> loaderObjs;
    FIELDS(pickaxeMainImage, durability, inventoryAmount, pickaxeBreak, pickaxeAnimation, loadTimeLeft, loaderObjs)
    COMPONENT(PickaxeWorldUI, InitPCComponent)
};
