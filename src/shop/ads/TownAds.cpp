#include "shop/ads/TownAds.h"

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "shop/ads/AdManager.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(TownAds)

void TownAds::OnCreate() {
    next = Random::Range(0, static_cast<int>(ads.size()));
    AdManager::SetService(this);
}

void TownAds::Load() {
    if (isLoaded) return;
    isLoaded = supply != AdSupply::failsToLoad;
    report(isLoaded ? AdReport::Loaded : AdReport::LoadFailed, ads.at(next).Name());
}

void TownAds::Show() {
    isLoaded = false;
    const std::string ad = ads.at(next).Name();
    Ref<CustomWindow> window;
    if (supply != AdSupply::missing) window = UIControl::Instance()->OpenCustomWindow(Template<CustomWindow>(ad));
    next = (next + 1) % static_cast<int>(ads.size());
    if (!window) return report(AdReport::DisplayFailed, ad);
    window->Get<AdWindow>()->onClosed = {this, &TownAds::OnClosed};
    // The app needn't leave the screen for it: whoever leaves the app now is away.
    AdManager::isAdPlaying = false;
    report(AdReport::Displayed, ad);
    reportEarnings({dollarsForAd, "town", ad.substr(ad.rfind('/') + 1), ad, "rewarded", "exact"});
}

void TownAds::OnClosed(bool watchedToEnd) {
    if (watchedToEnd) report(AdReport::Rewarded, "");
    report(AdReport::Hidden, "");
}

void TownAds::SetSupply(AdSupply newSupply) {
    supply = newSupply;
    isLoaded = false;
    Load();
}
