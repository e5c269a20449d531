#include "progression/cards/CardLevelContainer.h"

#include <fmt/format.h>

#include <algorithm>

#include "foundation/texts/Localization.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardHelpers.h"

CardLevelContainer::CardLevelContainer(int totalCards, int currentLevel, Rarity rarity)
    : level(currentLevel),
      maxLevelWithCards(CardHelpers::MaxLevelOfCardCount(totalCards, rarity)),
      totalCards(totalCards),
      rarity(rarity) {}

CardLevelContainer::CardLevelContainer(const Card& card)
    : CardLevelContainer(card.CardCount(), card.Level(), card.data.rarity) {}

bool CardLevelContainer::HasNextLevel() const {
    return level < CardHelpers::LastLevel(rarity);
}

int CardLevelContainer::CardsOfCurrentLevel() const {
    return totalCards - CardHelpers::LevelRequiredCardsSum(level, rarity);
}

int CardLevelContainer::CardsNeededTillNextLevel() const {
    return CardHelpers::LevelRequiredCardsSum(level + 1, rarity) - CardHelpers::LevelRequiredCardsSum(level, rarity);
}

std::string CardLevelContainer::ProgressStr() const {
    if (!HasNextLevel()) return Localization::FromKey("max");
    const int cards = CardsOfCurrentLevel();
    return fmt::format("{}/{}", std::max(0, cards), CardsNeededTillNextLevel() + std::max(0, -cards));
}

float CardLevelContainer::ProgressPercentage() const {
    return HasNextLevel() ? static_cast<float>(CardsOfCurrentLevel()) / CardsNeededTillNextLevel() : 1;
}

bool CardLevelContainer::CanLevelUp() const {
    return HasNextLevel() && CardsOfCurrentLevel() >= CardsNeededTillNextLevel();
}
