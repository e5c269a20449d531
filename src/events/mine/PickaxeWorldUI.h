#pragma once

#include "core/InitPCComponent.h"

class Animaatio;
class Countdown;
class Image;
class ParticleSystem;
class Text;

// The panel beside an event's mine: how many pickaxes the player has, how worn the one in his hand is, and when the
// next one comes. It leads to where they are sold.
class PickaxeWorldUI : public InitPCComponent {
public:
    void Init() override;
    void OpenShop();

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

    METHODS(OpenShop)
    COMPONENT(PickaxeWorldUI, InitPCComponent)
};
