#pragma once

#include <string>

#include "core/Rarity.h"

struct Card;

// How far a card is on its way to the next level, as its bar shows it.
struct CardLevelContainer {
    int level = 0, maxLevelWithCards = 0, totalCards = 0;
    Rarity rarity = Rarity::common;

    CardLevelContainer() = default;
    CardLevelContainer(int totalCards, int currentLevel, Rarity rarity);
    explicit CardLevelContainer(const Card& card);

    bool HasNextLevel() const;
    // Copies beyond those that its level took; below 0 if it was given that level without them.
    int CardsOfCurrentLevel() const;
    // What the next level takes; 0 if there is none.
    int CardsNeededTillNextLevel() const;
    // "3/4", or "Max" on the last level, whose bar is full.
    std::string ProgressStr() const;
    float ProgressPercentage() const;
    // Whether there are copies enough, with or without the elixir.
    bool CanLevelUp() const;
};
