#pragma once

#include <vector>

#include "engine/objects/Component.h"

class BrainsKauppaUI;
class Button;
class Image;
class LayoutElement;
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

    Ref<Button> upgradeButton;
    Ref<Text> upgradeName, description, price;
    Ref<Image> image;
    Ref<LayoutElement> layoutElement;
    float claimedLayoutHeight = 92;
    std::vector<Ref<GameObject>> cantAffordObjs, canClaimObjs, claimedObjs;  // seen only then
    FIELDS(upgradeButton, upgradeName, description, price, image, layoutElement, claimedLayoutHeight, cantAffordObjs,
           canClaimObjs, claimedObjs)

    const BrainsUpgradeData* data = nullptr;
    Ref<BrainsKauppaUI> UI;

    COMPONENT(BrainsUpgradeButton, Component)
};
