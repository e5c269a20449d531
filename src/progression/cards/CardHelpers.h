#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"

struct CardsData;

// How many copies and how much elixir the levels of cards take, by their rarity. All of it goes by the catalogue that
// is played with, in an event the event's own.
namespace CardHelpers {

const CardsData& Data();

// -- copies --

const std::vector<int>& RequiredCardsByRarity(Rarity rarity);
int LastLevel(Rarity rarity);
// The last place of the table that so many are enough for, if each place takes what stands there.
int CorrespondingInd(const std::vector<int>& table, int sum);
int MaxLevelOfCardCount(int count, Rarity rarity);
// For the step to a level, and for the whole way there.
int LevelRequiredCards(int level, Rarity rarity);
int LevelRequiredCardsSum(int level, Rarity rarity);

// -- prices --

// For the step from a level to the next one.
int ElixirNeededForUpgrade(int level, Rarity rarity);
// Its picture, for texts. An event has an elixir of its own.
std::string ElixirSprite();
// In diamonds.
int GetMissingResourcesCost(Rarity rarity, int missingCards, int missingUpgradeCurrency);

// -- the player's collection: different cards --

int UniqueCardsUnlocked(Rarity rarity);
int UniqueCardsOwned();
int UniqueCardsOfRarityOwned(Rarity rarity);
// With copies and elixir as they are; each of them, if the elixir isn't spent on another one.
int CardsToRaise();

}  // namespace CardHelpers
