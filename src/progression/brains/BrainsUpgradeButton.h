#pragma once

#include "engine/objects/Component.h"

class BrainsKauppaUI;
class Image;
class LayoutElement;
class PriceButton;
class Text;
struct BrainsUpgradeData;

// An idea of the galaxy brains: what it brings, how many brains it takes to think it, and the button that makes it the
// player's. No brain is used up by thinking.
class BrainsUpgradeButton : public Component {
public:
    enum class UpgradeState { cantAfford, canClaim, claimed };

    void Init(const BrainsUpgradeData& newData, BrainsKauppaUI& page);
    UpgradeState State() const;

private:
    void Refresh();
    void ShrinkAsClaimed();
    void ClaimUpgrade();

    Ref<PriceButton> upgradeButton;
    Ref<Text> upgradeName, description, price;
    Ref<Image> image;
    Ref<LayoutElement> layoutElement;
    float claimedLayoutHeight = 92;
    Ref<GameObject> claimedObj;
    FIELDS(upgradeButton, upgradeName, description, price, image, layoutElement, claimedLayoutHeight, claimedObj)

    const BrainsUpgradeData* data = nullptr;
    Ref<BrainsKauppaUI> UI;

    COMPONENT(BrainsUpgradeButton, Component)
};
