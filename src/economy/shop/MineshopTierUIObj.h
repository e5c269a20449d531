#pragma once

#include <memory>
#include <vector>

#include "engine/objects/Component.h"

class Image;
class MineShopUpgrade;
class Text;
struct MineTierData;

// A tier of the mine shop: its header with the pictures of its upgrades, and their rows below. The next tier is seen
// half hidden, with how much is still to be bought until it opens. One header may stand for all the first tiers.
class MineshopTierUIObj : public Component {
public:
    void Init(int ofTier, const std::vector<std::shared_ptr<MineShopUpgrade>>& upgrades, bool summary);
    // Whether it is seen, and locked.
    void ShowState(const MineTierData& current);

    int Tier() const { return tier; }
    // The shop scrolls so that the middle of this is at its upper end.
    Ref<GameObject> headerRect;

private:
    void Refresh(const MineTierData& tierData);

    Ref<Text> tierteksti, progressTeksti;
    Ref<Image> progressBar;
    std::vector<Ref<Image>> featureKuvat;
    std::vector<Ref<GameObject>> lukittuObjt, summaryObjects;
    FIELDS(headerRect, tierteksti, progressTeksti, progressBar, featureKuvat, lukittuObjt, summaryObjects)

    int tier = 0;
    COMPONENT(MineshopTierUIObj, Component)
};
