#include "mine/data/MineUpgradeTiers.h"

#include "foundation/lists/Lists.h"

std::vector<MineUpgradeData> MineUpgradeTiers::Upgrades() const {
    std::vector<MineUpgradeData> upgrades;
    for (int tier = 1; tier <= tierCount; ++tier) {
        for (const MineUpgradeSeries& one : series) {
            int place = tier - one.firstTier;
            if (place < 0 || tier > one.lastTier || place % one.everyTier != 0) continue;
            upgrades.push_back({
                .ID = fmt::format("{}_{}", one.ID, tier),
                .typeData = one.typeData.at(place / one.everyTier % one.typeData.size()),
                .tier = tier,
                .levelContentA = one.levelContent.InTier(BigDouble::Pow(priceGrowth, tier - 1),
                                                         BigDouble::Pow(one.etuGrowth, tier - 1),
                                                         GetSafe(priceMultipliers, tier - 1)),
            });
        }
    }
    return upgrades;
}

int MineUpgradeTiers::RequiredUpgrades(int tier) const {
    return tier * upgradesInFirstTier + tier * (tier - 1) / 2 * moreInEachTier;
}
