#pragma once

#include <vector>

#include "progression/chests/ChestPlanetData.h"

struct Card;

// One certain card in a chest.
struct ChestSpecificCardReward {
    int ID = -1;
    ChestRandomCardReward amount;
    FIELDS(ID, amount)

    const Card* LinkedCard() const;
};

// What the chest of one galaxy holds.
struct ChestGalaxyReward : IPreviewWindowReward {
    int galaxy = 0;  // counted from 0
    ChestElixirReward elixir;
    int commons = 0;
    ChestRandomCardReward uncommons, rares;
    std::vector<ChestSpecificCardReward> specificCards;
    FIELDS(galaxy, elixir, commons, uncommons, rares, specificCards)

    int TotalCards() const override;
    int Commons() const override { return commons; }
    const ChestElixirReward& Elixir() const override { return elixir; }

protected:
    int CardsAtLeast(Rarity rarity) const override;
};

// The chests that await the player in each galaxy.
struct ChestGalaxyData {
    std::vector<ChestGalaxyReward> rewards;
    ChestPlanetData::CardDistributionSettings cardDistributionSettings;
    FIELDS(rewards, cardDistributionSettings)

    // None for a galaxy without a chest.
    const ChestGalaxyReward* GetRewardsByGalaxy(int galaxy) const;
};
