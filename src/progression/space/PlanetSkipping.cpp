#include "progression/space/PlanetSkipping.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "engine/app/Log.h"
#include "progression/PrestigeAliakset.h"
#include "progression/change/PrestigeControl.h"

bool PlanetSkipping::IsNextPlanetKnown() {
    return DataControl::PC().GetNextPlanet() <= DataControl::PC().HighestPlanetReached();
}

bool PlanetSkipping::CanSkipNextPlanet() {
    return DataControl::PC().GetNextPlanet() < DataControl::PC().HighestPlanetReached();
}

bool PlanetSkipping::CanLeaveCurrentPlanet() {
    return DataControl::PC().HighestPlanetReached() == DataControl::PC().Planet() + 1;
}

BigDouble PlanetSkipping::Price(int planet) {
    return DataControl::PrestigeAliakset().HaePrestigenAlias(planet - 1).skipPrice;
}

bool PlanetSkipping::CanAfford(int planet) {
    return OnkoVaraa(Price(planet));
}

bool PlanetSkipping::Purchase(int planet, std::string_view name) {
    if (planet != DataControl::PC().GetNextPlanet() || !CanSkipNextPlanet() || !CanAfford(planet)) {
        Log::Warning("Can't afford the planet skip");
        return false;
    }
    DataControl::Inventory().ConsumeCoins(Price(planet));
    SaveS::SetKey(SavedProgress::HIGHEST_PURCHASED_PLANET, planet);
    PrestigeControl::AddNewPlanetName(name);
    return true;
}
