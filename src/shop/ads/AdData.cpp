#include "shop/ads/AdData.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveResolver.h"
#include "engine/app/Log.h"
#include "foundation/lists/Lists.h"
#include "shop/ads/AdManager.h"

std::optional<float> AdLimit::SecondsUntilNext(AdType type, std::optional<float> firstOfVisit) const {
    const int watched = AdManager::AdsWatchedThisCycle(type);
    if (watched >= TotalAmountPerCycle()) return {};
    if (watched >= NormalAmountPerCycle()) return slowerSpawnInterval.RandomValue();
    return firstOfVisit ? *firstOfVisit : spawnInterval.RandomValue();
}

int AdLimit::NormalAmountPerCycle() const {
    return AdManager::NoAds() ? noAdsNormalAmountPerCyle : normalAmountPerCycle;
}

int AdLimit::SlowerAmountPerCycle() const {
    return (AdManager::NoAds() ? noAdsSlowerAmountPerCyle : slowerAmountPerCycle) + SlowWithRewardMultiplierPerCycle();
}

int AdLimit::SlowWithRewardMultiplierPerCycle() const {
    return AdManager::NoAds() ? noAdsSlowWithRewardMultiplierPerCycle : slowWithRewardMultiplierPerCycle;
}

const BoostTyyppiData* BoostGuyData::Boost(BoostTyyppi type) const {
    return FindBy(boosts, &BoostTyyppiData::tyyppi, type);
}

RewardHolder AutobuyRewardData::GetRewardByPlanet(int planet, bool isFree) const {
    auto found = std::ranges::find_if(autobuyPlanetRewards, [&](const auto& row) { return row.toPlanet >= planet; });
    const PlanetReward row = found == autobuyPlanetRewards.end() ? PlanetReward{} : *found;
    const BigDouble minutes = isFree ? row.freeMinutesOfAutobuy : row.adMinutesOfAutobuy;
    return {RewardType::nMinutesOfAutobuy, minutes};
}

RewardHolder AutobuyRewardData::GetRewardByHighestPlanetReached(bool isFree) const {
    return GetRewardByPlanet(DataControl::PC().HighestPlanetReached(), isFree);
}

float PowerupAdData::GetInitialDuration(PowerupTyyppi type) const {
    auto found = std::ranges::find(adDurations, type, &PowerupAdDuration::type);
    if (found != adDurations.end()) return found->initialTime;
    Log::Error("PowerupAdData: No ad duration found for powerup type {}", EnumName(type));
    return 0;
}

const PowerupAdData* AdData::PowerupData() const {
    return powerupData && !SaveResolver::PowerupAdsDisabled() ? &*powerupData : nullptr;
}
