// What the skills of the skill trees do for power-ups.

#include <algorithm>
#include <map>

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupData.h"
#include "economy/skills/SkillTreeControl.h"
#include "foundation/lists/Lists.h"

namespace {

// Skills that replace one another improve the same thing.
const std::map<SkillType, float UpgradeControl::*> improvedBySkill = {
    {SkillType::TapFrenzyMultiplier, &UpgradeControl::tapFrenzyMultiplier},
    {SkillType::TapFrenzyMultiplierII, &UpgradeControl::tapFrenzyMultiplier},
    {SkillType::TapFrenzyDynamiteChance, &UpgradeControl::tfDynamiteChance},
    {SkillType::TapFrenzyDroneMultiplier, &UpgradeControl::tfDroneMultiplier},
    {SkillType::TapFrenzyDestroyBlockHP, &UpgradeControl::tfDestroyBlockHP},
    {SkillType::TapFrenzyFlamesChance, &UpgradeControl::tfFlamesChance},
    {SkillType::DividendDiscoSpeedIncrease, &UpgradeControl::dividendDiscoSpeedIncrease},
    {SkillType::DividendDiscoSpeedIncreaseII, &UpgradeControl::dividendDiscoSpeedIncrease},
    {SkillType::DividendCoinValueMultiplier, &UpgradeControl::ddKolikonMultiplier},
    {SkillType::DividendDiamondBoost, &UpgradeControl::ddTimanttiTNLisa},
    {SkillType::DividendDiamondBoost2, &UpgradeControl::ddTimanttiTNLisa},
    {SkillType::MinerManiaMultiplier, &UpgradeControl::minerManiaMultiplier},
    {SkillType::MinerManiaMultiplierII, &UpgradeControl::minerManiaMultiplier},
    {SkillType::MinerManiaProfitMultiplier, &UpgradeControl::mmProfitMultiplierLisa},
    {SkillType::MinerManiaObsidianDmgMultiplier, &UpgradeControl::mmObsidianMultiplier},
    {SkillType::HolyMineralsMultiplier, &UpgradeControl::holyMineralsMultiplier},
    {SkillType::HolyMineralsMultiplierII, &UpgradeControl::holyMineralsMultiplier},
    {SkillType::HolyMineralsCoinShower, &UpgradeControl::hmCoinShowerCoinCount},
    {SkillType::HolyMineralsPasserByCoins, &UpgradeControl::hmPassersByCoins},
    {SkillType::HolyMineralsArtifactIncrease, &UpgradeControl::hmArtifactTNIncrease},
    {SkillType::SaleMultiplier, &UpgradeControl::saleMultiplier},
    {SkillType::SaleMultiplierII, &UpgradeControl::saleMultiplier},
    {SkillType::SaleMultiplierIII, &UpgradeControl::saleMultiplier},
    {SkillType::SaleDecreaseBlockHP, &UpgradeControl::ssOreHPDecrease},
    {SkillType::SaleReserveBoost, &UpgradeControl::ssReserveBoost},
    {SkillType::AutoTapTapsPerS, &UpgradeControl::autoTapPerS},
    {SkillType::AutoTapTapPerSII, &UpgradeControl::autoTapPerS},
    {SkillType::AutoTapDamageBoost, &UpgradeControl::atDamageBoost},
    {SkillType::AutoTapCartBoost, &UpgradeControl::atCartSpeed},
    {SkillType::AutoTapExtraCoins, &UpgradeControl::atExtraCoinsTn},
    {SkillType::AutoTapExtraCoinsAmount, &UpgradeControl::atExtraCoinsAmount}};

// What a power-up does for those who have learnt nothing.
float BaseEffect(PowerupTyyppi powerup) {
    const PowerupData* data = DataControl::PowerupsData().GetPowerup(powerup);
    return data ? data->baseEffect : 0;
}

}  // namespace

SkillType UpgradeControl::HaeParasKetjuSkill(SkillType tarkasteltavaType) {
    for (const MonenSkillinKetju& chain : SkillTreeControl::Data().monenSkillinKetjut) {
        if (!Contains(chain.ketju, tarkasteltavaType)) continue;
        auto counts = std::ranges::find_if(chain.ketju, [](SkillType type) {
            const SkillTreeNode* node = SkillTreeControl::Instance()->GetNode(type);
            return !node || !node->IsCompleted();
        });
        return counts == chain.ketju.end() ? chain.ketju.back() : *counts;
    }
    return tarkasteltavaType;
}

float UpgradeControl::HaeSkillTreeEtu(SkillType type, bool huomioiKetju) const {
    return HaeSkillTreeEtu(type, SkillTreeControl::Instance()->GetLevel(type), huomioiKetju);
}

float UpgradeControl::HaeSkillTreeEtu(SkillType type, int level, bool huomioiKetju) const {
    if (huomioiKetju) {
        const SkillType counts = HaeParasKetjuSkill(type);
        if (counts != type) return HaeSkillTreeEtu(counts, true);
    }
    const float L = static_cast<float>(level);
    const bool isLearnt = level >= 1;
    // A second skill builds upon what the first has reached.
    auto reached = [&](SkillType first) { return HaeSkillTreeEtu(first, false); };
    switch (type) {
        case SkillType::TapFrenzyMultiplier:
            return 4 * L + BaseEffect(PowerupTyyppi::touchboost);
        case SkillType::TapFrenzyMultiplierII:
            return 8 * L + reached(SkillType::TapFrenzyMultiplier);
        case SkillType::TapFrenzyDynamiteChance:
            return 0.02f * L;
        case SkillType::TapFrenzyDroneMultiplier:
        case SkillType::MinerManiaObsidianDmgMultiplier:
            return isLearnt ? 5 * L : 1;
        case SkillType::TapFrenzyDestroyBlockHP:
            return 0.1f * L;
        case SkillType::TapFrenzyFlamesChance:
            return 0.025f * L;
        case SkillType::DividendDiscoSpeedIncrease:
            return BaseEffect(PowerupTyyppi::rushHour) * L;
        case SkillType::DividendDiscoSpeedIncreaseII:
            return 0.5f * L + reached(SkillType::DividendDiscoSpeedIncrease);
        case SkillType::DividendCoinValueMultiplier:
            return isLearnt ? 2 * L : 1;
        case SkillType::DividendDiamondBoost:
        case SkillType::MinerManiaProfitMultiplier:
            return 0.5f * L;
        case SkillType::DividendDiamondBoost2:
            return 1.25f * L + reached(SkillType::DividendDiamondBoost);
        case SkillType::MinerManiaMultiplier:
            return BaseEffect(PowerupTyyppi::minerboost) + L;
        case SkillType::MinerManiaMultiplierII:
            return 5 * L + reached(SkillType::MinerManiaMultiplier);
        case SkillType::HolyMineralsMultiplier:
            return BaseEffect(PowerupTyyppi::profitboost) + L;
        case SkillType::HolyMineralsMultiplierII:
            return 3 * L + reached(SkillType::HolyMineralsMultiplier);
        case SkillType::HolyMineralsCoinShower:
            return L;
        case SkillType::HolyMineralsArtifactIncrease:
            return isLearnt ? 2 : 1;
        case SkillType::SaleMultiplier:
            return 1 - 1 / (0.5f * L + 1 / (1 - BaseEffect(PowerupTyyppi::discountboost)));
        case SkillType::SaleMultiplierII:
            return level == 0 ? reached(SkillType::SaleMultiplier) : 1 - 1 / static_cast<float>(5 * level + 2);
        case SkillType::SaleMultiplierIII:
            return level == 0 ? reached(SkillType::SaleMultiplierII) : 1 - 1 / static_cast<float>(50 * level);
        case SkillType::SaleDecreaseBlockHP:
            return 0.2f * L;
        case SkillType::SaleReserveBoost:
            return isLearnt ? 10 * L : 1;
        case SkillType::AutoTapTapsPerS:
            return 5 * L + BaseEffect(PowerupTyyppi::autotap);
        case SkillType::AutoTapTapPerSII:
            return 15 * L + reached(SkillType::AutoTapTapsPerS);
        case SkillType::AutoTapDamageBoost:
            return L + 1;
        case SkillType::AutoTapExtraCoins:
            return 0.01f * L;
        case SkillType::AutoTapExtraCoinsAmount:
            return isLearnt ? L + 1 : 0;
        case SkillType::DividendDiscoCoinMagnet:
        case SkillType::HolyMineralsPasserByCoins:
        case SkillType::AutoTapCartBoost:
        case SkillType::RainbowBalloon:
            return isLearnt ? 1 : 0;
        case SkillType::AutoTapGetCoinsTN:
        case SkillType::AutoTapExtraTapper:
            break;
    }
    Log::Warning("Ei olla maaritetty skill tree: {} edun maarittymista!", EnumName(type));
    return 1;
}

void UpgradeControl::PaivitaSkillTreeEtu(SkillType type) {
    if (auto improved = improvedBySkill.find(type); improved != improvedBySkill.end()) {
        this->*improved->second = HaeSkillTreeEtu(type, true);
    }
}

// Also for skills that no tree has: they count as not learnt.
void UpgradeControl::PaivitaSkillTreeEdut() {
    for (const auto& [type, improved] : improvedBySkill) PaivitaSkillTreeEtu(type);
}
