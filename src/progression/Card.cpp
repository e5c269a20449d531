#include "progression/Card.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "mine/data/MineShopData.h"

int CardData::HahmoInd() const {
    return DataControl::MineShopData().HahmoInd(autominer);
}

int Card::Level() const {
    return Inventory::SaveData().GetCard(ID).level;
}

int Card::CardCount() const {
    return Inventory::SaveData().GetCard(ID).amount;
}

const Card* CardsData::GetCardByID(int ID) const {
    auto card = std::ranges::find(cards, ID, &Card::ID);
    return card == cards.end() ? nullptr : &*card;
}

const Card* CardsData::GetLinkedMinerCard(AutominerName miner) const {
    auto card = std::ranges::find_if(cards, [&](const Card& one) {
        return one.data->type == CardType::minerSpeedBoost && one.data->autominer == miner;
    });
    return card == cards.end() ? nullptr : &*card;
}

std::vector<const Card*> CardsData::CardsUnlockedAtLevel(int level) const {
    std::vector<const Card*> found;
    for (const Card& card : cards) {
        if (card.unlockLevel == level) found.push_back(&card);
    }
    return found;
}
