#include "progression/chests/ChestPlanetData.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"

int ChestPlanetReward::TotalCards() const {
    return commons + uncommons.AtLeast() + rares.AtLeast() + epics.AtLeast() + legendaries.AtLeast();
}

int ChestPlanetReward::CardsAtLeast(Rarity rarity) const {
    switch (rarity) {
        case Rarity::common:
            return commons;
        case Rarity::uncommon:
            return uncommons.AtLeast();
        case Rarity::rare:
            return rares.AtLeast();
        case Rarity::epic:
            return epics.AtLeast();
        case Rarity::legendary:
            return legendaries.AtLeast();
    }
    return 0;
}

const ChestPlanetReward& ChestPlanetData::GetRewardsByPlanet(int planet) const {
    auto row = std::ranges::find_if(rewards, [&](const auto& row) { return row.toPlanet >= planet; });
    return row == rewards.end() ? rewards.at(rewards.size() - 1) : *row;
}

const ChestPlanetReward& ChestPlanetData::GetRewardsByHighestPlanetReached() const {
    return GetRewardsByPlanet(DataControl::PC().HighestPlanetReached());
}
