#pragma once

#include <vector>

#include "engine/data/Fields.h"
#include "mine/data/AutominerName.h"

// What the two cards of a miner are worth: the common one and the uncommon one, with their levels and copies.
struct MinerCardResolveData {
    AutominerName miner = AutominerName::pickyTim;
    int commonLevel = 0, commonCardCount = 0;
    int uncommonLevel = 0, uncommonCardCount = 0;
    FIELDS(miner, commonLevel, commonCardCount, uncommonLevel, uncommonCardCount)
};

struct PlanetCardResolveData {
    int tillPlanet = 0;  // for players who have come no farther
    std::vector<MinerCardResolveData> miners;
    FIELDS(tillPlanet, miners)
};

// Which miners' cards players of earlier versions get in the place of their own, by how far they have come.
struct CardResolverData {
    std::vector<PlanetCardResolveData> data;  // from the nearest planet to the farthest
    FIELDS(data)

    const PlanetCardResolveData& GetDataOfPlanet(int planet) const;
};
