#include "economy/powerups/PowerupData.h"

#include "core/DataControl.h"
#include "core/save/SaveResolver.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupPallo.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "shop/ads/AdData.h"

template Asset<PowerupsData> LoadAsset(const std::string& name);

namespace {

std::vector<const PowerupData*> Select(const std::vector<PowerupData>& powerups, bool timed) {
    std::vector<const PowerupData*> found;
    for (const PowerupData& data : powerups) {
        if (data.timedPowerup == timed) found.push_back(&data);
    }
    return found;
}

std::string EffectText(PowerupTyyppi type) {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const auto number = [](float value) { return FormatWithDecimalPlaces(value, 1, true); };
    switch (type) {
        case PowerupTyyppi::touchboost:
            return "x" + number(upgrades.tapFrenzyMultiplier);
        case PowerupTyyppi::minerboost:
            return "x" + number(upgrades.minerManiaMultiplier);
        case PowerupTyyppi::profitboost:
            return "x" + number(upgrades.holyMineralsMultiplier);
        case PowerupTyyppi::autotap:
            return number(upgrades.autoTapPerS);
        case PowerupTyyppi::discountboost:
            return DiscountText(upgrades.saleMultiplier);
        default:
            return "";
    }
}

}  // namespace

float PowerupData::TotalDuration(bool isAdPowerup) const {
    if (!timedPowerup) return 0;
    const float bonus = DataControl::Kaivos().mineValues->GetTotalTimeBonusOfPowerup(type);
    const PowerupAdData* ads = DataControl::AdData().PowerupData();
    if (ads && isAdPowerup) return ads->GetInitialDuration(type) + bonus;
    const float time = SaveResolver::PowerupAdsDisabled() && !isAdPowerup ? initialTimeLegacy : initialTime;
    return (ads ? ads->freeDurationMultiplier : 1) * (time + bonus);
}

std::string PowerupData::Description() const {
    if (!timedPowerup) return reward.PalkintoMuotoiluHuomioiErikoistapaukset();
    return ReplaceWith(description, EffectText(type));
}

std::string DiscountText(float discount) {
    return "-" + FormatPercentage(discount, discount > 0.9f ? 1 : 0) + "%";
}

const PowerupData* PowerupsData::GetPowerup(PowerupTyyppi type) const {
    if (type == PowerupTyyppi::rainbowBalloon) return &rainbowBalloon;
    return FindBy(powerups, &PowerupData::type, type);
}

std::vector<const PowerupData*> PowerupsData::Timed() const {
    return Select(powerups, true);
}

std::vector<const PowerupData*> PowerupsData::Drones() const {
    return Select(powerups, false);
}

MinMax PowerupsData::PowerupinIlmaantuvuus(int spawnedToday) const {
    return ContainsIndex(paivanEkojenPUPIlmaantuvuus, spawnedToday) ? paivanEkojenPUPIlmaantuvuus[spawnedToday]
                                                                    : powerupinIlmaantuvuus;
}
