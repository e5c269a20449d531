#include "progression/chests/ChestPlanetData.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "foundation/lists/Lists.h"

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
    return RowFor(rewards, &ChestPlanetReward::toPlanet, planet);
}

const ChestPlanetReward& ChestPlanetData::GetRewardsByHighestPlanetReached() const {
    return GetRewardsByPlanet(DataControl::PC().HighestPlanetReached());
}
