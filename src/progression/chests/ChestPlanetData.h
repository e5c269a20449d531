#pragma once

#include <vector>

#include "progression/chests/ChestRandomReward.h"

// What a chest holds, up to a planet.
struct ChestPlanetReward : IPreviewWindowReward {
    int toPlanet = 0;  // counted from 1
    ChestElixirReward elixir;
    int commons = 0;
    ChestRandomCardReward uncommons, rares, epics, legendaries;
    FIELDS(toPlanet, elixir, commons, uncommons, rares, epics, legendaries)

    // Always so many: where chance adds a rarer card, it takes the place of a common one.
    int TotalCards() const override;
    int Commons() const override { return commons; }
    const ChestElixirReward& Elixir() const override { return elixir; }

protected:
    int CardsAtLeast(Rarity rarity) const override;
};

// What chests of one kind hold. They grow with the planets that the player has reached.
struct ChestPlanetData {
    // Over how many different cards those of a rarity are spread.
    struct CardDistributionSettings {
        MinMaxInt uncommons{1, 1}, rares{1, 1}, epics{1, 1};
        FIELDS(uncommons, rares, epics)
    };

    std::vector<ChestPlanetReward> rewards;
    std::vector<ChestExtraReward> extras;  // come out behind the elixir, on each planet
    CardDistributionSettings cardDistributionSettings;
    FIELDS(rewards, extras, cardDistributionSettings)

    const ChestPlanetReward& GetRewardsByPlanet(int planet) const;
    const ChestPlanetReward& GetRewardsByHighestPlanetReached() const;
};
