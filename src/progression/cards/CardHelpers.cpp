#include "progression/cards/CardHelpers.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "foundation/lists/Lists.h"
#include "progression/cards/CardsData.h"

namespace {

constexpr int NOT_FOR_SALE = 999999;

const std::vector<int>& ElixirCostsByRarity(Rarity rarity) {
    const CardsData& data = CardHelpers::Data();
    switch (rarity) {
        case Rarity::common:
            return data.elixirCostsCommon;
        case Rarity::uncommon:
            return data.elixirCostsUncommon;
        case Rarity::rare:
            return data.elixirCostsRare;
        case Rarity::epic:
            return data.elixirCostsEpic;
        default:
            return data.elixirCostsLegendary;
    }
}

}  // namespace

const CardsData& CardHelpers::Data() {
    return DataControl::CardsData();
}

const std::vector<int>& CardHelpers::RequiredCardsByRarity(Rarity rarity) {
    switch (rarity) {
        case Rarity::common:
            return Data().requiredCommon;
        case Rarity::uncommon:
            return Data().requiredUncommon;
        case Rarity::rare:
            return Data().requiredRare;
        case Rarity::epic:
            return Data().requiredEpic;
        default:
            return Data().requiredLegendary;
    }
}

int CardHelpers::LastLevel(Rarity rarity) {
    return static_cast<int>(RequiredCardsByRarity(rarity).size()) - 1;
}

int CardHelpers::CorrespondingInd(const std::vector<int>& table, int sum) {
    int needed = 0, place = 0;
    for (; ContainsIndex(table, place); ++place) {
        needed += table[place];
        if (sum < needed) break;
    }
    return place - 1;
}

int CardHelpers::MaxLevelOfCardCount(int count, Rarity rarity) {
    return CorrespondingInd(RequiredCardsByRarity(rarity), std::max(count, 0));
}

int CardHelpers::LevelRequiredCards(int level, Rarity rarity) {
    return RequiredCardsByRarity(rarity).at(level);
}

int CardHelpers::LevelRequiredCardsSum(int level, Rarity rarity) {
    const std::vector<int>& required = RequiredCardsByRarity(rarity);
    const int entries = std::clamp(level + 1, 0, static_cast<int>(required.size()));
    return std::accumulate(required.begin(), required.begin() + entries, 0);
}

int CardHelpers::ElixirNeededForUpgrade(int level, Rarity rarity) {
    const std::vector<int>& costs = ElixirCostsByRarity(rarity);
    if (ContainsIndex(costs, level)) return costs[level];
    Log::Error("Elixir cost not defined for {} card level {}", EnumName(rarity), level);
    return NOT_FOR_SALE;
}

std::string CardHelpers::ElixirSprite() {
    return PeliControl::IsEvent ? "<sprite=5>" : "<sprite=7>";
}

int CardHelpers::GetMissingResourcesCost(Rarity rarity, int missingCards, int missingUpgradeCurrency) {
    const CardMissingResourcesCosts& costs = Data().missingResourcesCosts;
    const auto* cost = FindBy(costs.missingCardCosts, &CardMissingResourcesCost::rarity, rarity);
    const int forCards = cost ? missingCards * cost->costPerMissingCard : 0;
    const double begunTens = std::ceil(std::max(missingUpgradeCurrency, 0) / 10.0);
    return forCards + static_cast<int>(std::ceil(begunTens * costs.costPerMissing10Elixir));
}

int CardHelpers::UniqueCardsUnlocked(Rarity rarity) {
    return static_cast<int>(Data().GetUnlockedCardsByRarity(rarity).size());
}

int CardHelpers::UniqueCardsOwned() {
    return static_cast<int>(std::ranges::count_if(Data().cards, &Card::IsOwned));
}

int CardHelpers::UniqueCardsOfRarityOwned(Rarity rarity) {
    return static_cast<int>(std::ranges::count_if(
        Data().cards, [&](const Card& card) { return card.data.rarity == rarity && card.IsOwned(); }));
}

int CardHelpers::CardsToRaise() {
    return static_cast<int>(std::ranges::count_if(Data().cards, &Card::CanLevelUp));
}
