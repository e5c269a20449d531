// The player arrives on another planet or in another galaxy: the save has been rewritten for it just before this start.

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "economy/UpgradeControl.h"
#include "foundation/lists/Lists.h"
#include "office/contracts/ContractControl.h"
#include "progression/change/PlaneettaTervetuloaIkkuna.h"
#include "progression/change/PrestigeControl.h"
#include "progression/chests/ChestGenerator.h"
#include "shop/analytics/Analytics.h"
#include "shop/offers/OfferControl.h"
#include "tasks/TaskController.h"
#include "ui/UIControl.h"
#include "world/map/MapGenerator.h"
#include "world/street/SpawnerData.h"

namespace {

// With what the way there has changed.
void Greet() {
    const int prestige = DataControl::PC().Prestige(), leftPlanet = SaveS::GetInt(SavedProgress::GREETING_OWED);
    // Those that he has gained lie in a chest, which waits for the end of the greeting.
    const BigDouble gainedBrains = SaveS::GetBigDouble(SavedProgress::BRAINS_GAINED);
    UIControl::Instance()->OpenCustomWindowBySetup(
        Template<PlaneettaTervetuloaIkkuna>("windows/PlanetWelcome"),
        PlaneettaTervetuloaData{.planeettanimi = GetSafe(PrestigeControl::GetPlanetData(), prestige).nimi,
                                .prestige = prestige,
                                .leftPrestige = leftPlanet - 1,
                                .onkoGalaksi = leftPlanet == 0,
                                .brains = DataControl::Inventory().GalaxyBrains() + gainedBrains},
        true);
}

// The brains that the way to a new galaxy has brought lie in a chest, above all else.
void PayForGalaxy(int galaxy, const BigDouble& brains) {
    Inventory& inventory = DataControl::Inventory();
    std::optional<Chest> chest = ChestGenerator::GenerateChestByType(ChestType::galaxy);
    if (!chest) {
        inventory.AddGalaxyBrains(brains);
        SaveS::DeleteKey(SavedProgress::BRAINS_GAINED);
        return;
    }
    if (brains > 0) chest->rewards.insert(chest->rewards.begin(), {RewardType::galaxyBrain, brains});
    inventory.AddChest(std::move(*chest));
    SaveS::SetKey("LastGalaxyChestClaimed", galaxy);
}

}  // namespace

bool PeliControl::HandleArrival() {
    const bool isOnNewPlanet = SaveS::HasKey(SavedProgress::ON_NEW_PLANET),
               isInNewGalaxy = SaveS::HasKey(SavedProgress::IN_NEW_GALAXY);
    if (!isOnNewPlanet && !isInNewGalaxy) {
        // He may have left while he was greeted.
        if (SaveS::HasKey(SavedProgress::GREETING_OWED)) Greet();
        return false;
    }
    SaveS::SetKey(SavedProgress::GREETING_OWED, isInNewGalaxy ? 0 : SaveS::GetInt(SavedProgress::ON_NEW_PLANET));
    if (isOnNewPlanet) OnPrestigeOtettu();
    if (isInNewGalaxy) OnGalaxyOtettu();
    // What he gets for it and the mark that he hasn't got it yet change on disk together.
    SaveNow();
    return true;
}

void PeliControl::OnPrestigeOtettu() {
    SaveS::DeleteKey(SavedProgress::ON_NEW_PLANET);
    GameStats& stats = Inventory::Stats();
    const bool isNewPlanet = stats.maxPrestige < Prestige();
    stats.maxPrestige = std::max(stats.maxPrestige, Prestige());
    ++stats.movedToNextPlanetXTimes;
    TaskController::Instance()->TaskPiste(TaskTyyppi::prestige, Prestige(), true);
    Analytics::ProgressEvent(MineLevel(), Prestige(), Galaxy());

    Greet();
    if (isNewPlanet) {
        DataControl::Inventory().GenerateAndAddChest(ChestType::planet);
        Analytics::OnNewPlanetReached(Planet());
    }
    const BigDouble& startFlames = UpgradeControl::Instance()->galaxyBrainStartFlames;
    if (startFlames > 0) DataControl::Inventory().AddFlames(startFlames, true);
    if (isNewPlanet) {
        // What can be found here is told before anything is sold.
        DataControl::Inventory().CheckIfNewCardToBeFound();
        OfferControl::Instance()->CheckPlanetOffers(true);
        const RacesData* races = DataControl::SpawnerData().racesData.Get();
        if (const RaceData* race = races ? races->StartingOn(Planet()) : nullptr) {
            TaskController::Instance()->StartNewRace(*race);
        }
    }
    OnPrestigeTaiGalaxyOtettu();
}

void PeliControl::OnGalaxyOtettu() {
    SaveS::DeleteKey(SavedProgress::IN_NEW_GALAXY);
    GameStats& stats = Inventory::Stats();
    stats.maxGalaxy = std::max(stats.maxGalaxy, Galaxy());
    ++stats.movedToNextPlanetXTimes;
    TaskController::Instance()->TaskPiste(TaskTyyppi::galaxy, Galaxy(), true);

    Greet();
    PayForGalaxy(Galaxy(), SaveS::GetBigDouble(SavedProgress::BRAINS_GAINED));
    SaveS::SetKey("GalaksiOtettuUudessaVersiossa", 1, SaveFolder::Default);
    OfferControl::Instance()->CheckGalaxyOffers();
    OnPrestigeTaiGalaxyOtettu();
}

void PeliControl::OnPrestigeTaiGalaxyOtettu() {
    ContractControl::Instance()->TsekkaaPlaneettaGalaxyVaihto();
    ++Inventory::Stats().planeettojaVierailtu.at(MapGenerator::CurrentTilesetInd());
}
