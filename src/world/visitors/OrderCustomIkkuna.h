#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Callback.h"
#include "ui/CustomWindow.h"

class Image;
class Text;
struct MineOrder;
struct Sprite;

// What a customer orders: how much of what, how soon, and what he pays. Who closes the window has declined.
class OrderCustomIkkuna : public CustomWindow {
public:
    // Answers whether the player accepts.
    void InitUI(const MineOrder& order, Asset<Sprite> customer, Callback<bool> vastaus);

    void OnHyvaksyPainettu();

private:
    void OnRemoved() override;

    Ref<Image> tyontekijakuva, blockImg, palkintoImg;
    Ref<Text> descriptionteksti, targetMaarateksti, aikateksti, palkintoteksti;
    Ref<GameObject> difficultyObjs;  // only for hard ones
    FIELDS(tyontekijakuva, blockImg, palkintoImg, descriptionteksti, targetMaarateksti, aikateksti, palkintoteksti,
           difficultyObjs)

    Callback<bool> onVastattu;
    METHODS(OnHyvaksyPainettu)
    COMPONENT(OrderCustomIkkuna, CustomWindow)
};
