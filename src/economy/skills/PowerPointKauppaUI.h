#pragma once

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "ui/PriceButton.h"

class Image;
class SkillTreeUI;
class Text;
struct PowerPointDiamondPurchase;

// A pack of power points that is sold for diamonds.
class PowerPointDiamondBuyButton : public Component {
public:
    void Init(const PowerPointDiamondPurchase& pack);

private:
    void OnPainettu();

    Ref<Text> amountText;
    Ref<Image> shopImage;
    Ref<PriceButton> buyButton;
    FIELDS(amountText, shopImage, buyButton)

    const PowerPointDiamondPurchase* pack = nullptr;
    METHODS(OnPainettu)
    COMPONENT(PowerPointDiamondBuyButton, Component)
};

// The panel over the skill trees that sells power points: one by one for coins, each dearer than the last, and in packs
// for diamonds.
class PowerPointKauppaUI : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void Init();
    void Refresh();
    void OnCoinBuyPainettu();
    void GuideNewPlayer();

    Ref<SkillTreeUI> treeUI;
    Ref<Text> powerPointCount;
    Ref<PriceButton> coinBuyButton;
    Template<PowerPointDiamondBuyButton> powerPointDiamondBuyButton;
    Ref<GameObject> buyButtonparentTransform;
    FIELDS(treeUI, powerPointCount, coinBuyButton, powerPointDiamondBuyButton, buyButtonparentTransform)

    bool initialized = false;
    METHODS(OnCoinBuyPainettu)
    COMPONENT(PowerPointKauppaUI, Component)
};
