#pragma once

#include "core/InitPCComponent.h"

class Animaatio;
class Countdown;
class Image;
class LiikeRectAnimaatio;
class ParticleSystem;
class Text;

// The panel below an event's mine: how many pickaxes the player has, how worn the one in his hand is, and when the next
// one comes.
class PickaxeWorldUI : public InitPCComponent {
public:
    void Init() override;
    void OnLateUpdate() override;

private:
    void RefreshUI();
    void OnPickaxeFullyUsed();

    Ref<Image> pickaxeMainImage, durability;
    Ref<Text> inventoryAmount;
    Ref<ParticleSystem> pickaxeBreak;
    Ref<Animaatio> pickaxeAnimation;
    Ref<Countdown> loadTimeLeft;
    Ref<GameObject> loaderObjs;
    // In the mining view it lies lower, out of the way of what falls from the ore.
    Ref<LiikeRectAnimaatio> move;
    Vector2 place, placeWhileMining;
    FIELDS(pickaxeMainImage, durability, inventoryAmount, pickaxeBreak, pickaxeAnimation, loadTimeLeft, loaderObjs,
           move, place, placeWhileMining)

    bool isMining = false;
    COMPONENT(PickaxeWorldUI, InitPCComponent)
};
