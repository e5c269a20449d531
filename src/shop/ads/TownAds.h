#pragma once

#include <vector>

#include "engine/data/Enum.h"
#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "platform/RewardedAds.h"
#include "shop/ads/AdWindow.h"

// How many advertisements the town has: one after the other, none at the moment, or one that is gone when it should be
// shown.
ENUM(AdSupply, plenty, failsToLoad, missing)

// The town's own advertisements, where no phone lends any: ten seconds each, for things that one can't buy. They take
// turns.
class TownAds : public Component, public RewardedAds {
public:
    void OnCreate() override;

    void Load() override;
    bool IsReady() const override { return isLoaded; }
    void Show() override;

    // For developers and tools.
    void SetSupply(AdSupply newSupply);

private:
    void OnClosed(bool watchedToEnd);

    std::vector<Template<AdWindow>> ads;
    double dollarsForAd = 0;  // that the town's businesses pay for each, in pocket money
    FIELDS(ads, dollarsForAd)

    AdSupply supply = AdSupply::plenty;
    bool isLoaded = false;
    int next = 0;
    METHODS(SetSupply)
    COMPONENT(TownAds, Component)
};
