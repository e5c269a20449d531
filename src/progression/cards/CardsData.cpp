#include "progression/cards/CardsData.h"

#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "foundation/lists/Lists.h"
#include "foundation/lists/RandomPicks.h"

template Asset<CardsData> LoadAsset(const std::string& name);

namespace {

template <class Condition>
std::vector<const Card*> CardsWhere(const std::vector<Card>& cards, Condition condition) {
    std::vector<const Card*> found;
    for (const Card& card : cards) {
        if (condition(card)) found.push_back(&card);
    }
    return found;
}

template <class Condition>
const Card* FirstCardWhere(const std::vector<Card>& cards, Condition condition) {
    auto card = std::ranges::find_if(cards, condition);
    return card == cards.end() ? nullptr : &*card;
}

}  // namespace

void CardsData::Complete() {
    for (const MinerCards& series : minerCards) {
        for (const MinerOnCards& miner : miners) {
            Card& card = cards.emplace_back();
            card.data = series.data;
            card.data.autominer = miner.autominer;
            card.data.name = miner.name;
            card.data.icon = miner.icon;
            card.ID = series.IDs + static_cast<int>(miner.autominer);
            card.unlockPlanet = miner.unlockPlanet;
            card.unlockLevel = miner.unlockLevel;
            card.boostMultipliers = series.boostMultipliers;
        }
    }
}

const Card* CardsData::GetCardByID(int ID) const {
    const Card* card = FirstCardWhere(cards, [&](const Card& one) { return one.ID == ID; });
    if (!card) Log::Error("Card with ID: {} does not exist in CardsData!", ID);
    return card;
}

const Card* CardsData::GetCardByType(CardType type) const {
    return FirstCardWhere(cards, [&](const Card& card) { return card.data.type == type; });
}

const Card& CardsData::GetCardByIndex(int index) const {
    return GetSafe(cards, index, true);
}

int CardsData::GetIndexByID(int ID) const {
    const Card* card = GetCardByID(ID);
    return card ? static_cast<int>(card - cards.data()) : 0;
}

const Card* CardsData::GetLinkedMinerCard(AutominerName miner) const {
    const CardType type = PeliControl::IsEvent ? CardType::minerDmgMultiplier : CardType::minerSpeedBoost;
    const Card* linked =
        FirstCardWhere(cards, [&](const Card& card) { return card.data.type == type && card.data.autominer == miner; });
    if (!linked) {
        Log::Error("Miner {0} card not set in CardsData! Please add a autominer card (type of {1}) for {0}",
                   EnumName(miner), EnumName(type));
    }
    return linked;
}

std::vector<const Card*> CardsData::GetUnlockedCardsByRarity(Rarity rarity) const {
    return CardsWhere(cards, [&](const Card& card) { return card.data.rarity == rarity && card.IsUnlocked(); });
}

std::vector<const Card*> CardsData::CardsUnlockedAtLevel(int level) const {
    return CardsWhere(cards, [&](const Card& card) { return card.unlockLevel == level; });
}

int CardsData::GetRandomCardID() const {
    return GetRandom(CardsWhere(cards, [](const Card& card) { return !card.disabled; }))->ID;
}

int CardsData::GetRandomCardIDFromUnlocked(Rarity targetRarity, const std::vector<int>& excludedIDs) const {
    std::vector<const Card*> candidates = GetUnlockedCardsByRarity(targetRarity);
    std::erase_if(candidates, [&](const Card* card) { return card->disabled || Contains(excludedIDs, card->ID); });
    if (!candidates.empty()) return GetRandom(candidates)->ID;
    Log::Error("Couldn't get a random {0} card. Unlocked {0} count: 0", EnumName(targetRarity));
    return -1;
}
