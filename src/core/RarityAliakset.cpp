#include "core/RarityAliakset.h"

#include <algorithm>

#include "foundation/lists/Lists.h"
#include "mine/data/OreData.h"

const RarityAlias* RarityAliakset::HaeRarityAlias(Rarity rarity) const {
    return FindBy(aliakset, &RarityAlias::rarity, rarity);
}

std::vector<float> RarityAliakset::HaeTnTaul(const std::vector<const OreData*>& avatut) const {
    std::vector<float> chances(aliakset.size());
    if (chances.empty()) return chances;
    chances[0] = 1;  // what the others leave
    for (std::size_t i = 1; i < aliakset.size(); ++i) {
        const RarityAlias& alias = aliakset[i];
        const auto known = std::ranges::count(avatut, alias.rarity, &OreData::rarity);
        if (known > 0) chances[i] = alias.resurssinBaseTn + alias.resurssinTnLisa * (known - 1);
        chances[0] -= chances[i];
    }
    return chances;
}
