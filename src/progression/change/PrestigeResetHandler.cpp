#include "progression/change/PrestigeResetHandler.h"

#include <limits>

#include "core/SaveS.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "mine/MineshaftSaveData.h"
#include "progression/change/PrestigeControl.h"
#include "progression/space/PlanetPreviewUI.h"
#include "ui/MapLatausUI.h"

DEFINE_COMPONENT(PrestigeResetHandler)

namespace {

void ResetGalaxy(const PrestigeData& change, int leftPlanet) {
    SaveS::SetKey("GalaxyOtettuAsken", 1);
    SaveS::SetKey("GalaxySwitchBrainsGained",
                  BigDouble::Clamp(change.brainsGained, 0, std::numeric_limits<double>::max()).ToDouble());
    SaveS::SetKey("Galaxy", change.kohdeGalaksi);
    SaveS::SetKey("HighestLevelReachedInCurrentGalaxy", 0);
    SaveS::SetKey("PrestigeAtGalaxySwitch", leftPlanet);
    SaveS::SetKey("HighestPurchasedPlanet", 1);
    // What brains had brought is over, and those that were spent come back.
    SaveS::DeleteJsonFile("GalaxyBrainsTiedot");
    SaveS::SetKey("GalaxyBrains", SaveS::GetBigDouble("GalaxyBrains") + SaveS::GetBigDouble("BrainsSpentOnGalaxy"));
    SaveS::SetKey("BrainsSpentOnGalaxy", BigDouble(0));
    SaveS::DeleteKey("PlaneettaNimet");
    SaveS::DeleteKey("Planeetta_PVM");
}

void ResetMine(const PrestigeData& change) {
    SaveS::SetKey("Coins", BigDouble(0));
    // Earned by the old mine, and not claimed yet.
    SaveS::DeleteKey("WelcomeBackCoins");
    SaveS::GetFile<MineshaftSaveData>("MineshaftData")->ResetRewardsOnPrestige(change.onkoGalaksiSiirtyma);
    for (const char* key :
         {"LastOreData", "MittariPoints", "Resurssit", "KaivosLevel", "KaivosExp", "LiekkiYlimaaraiset",
          "KaivospaikkaLevel", "MineshaftBuildingLvl", "FreeAutobuyClaimed", "AutobuyNotificationShown"}) {
        SaveS::DeleteKey(key);
    }
    for (const std::string& ID : change.poistettavatKaivosUpgradeIDt) SaveS::DeleteKey("KaivosUpgrade_" + ID);
}

void ResetMap() {
    for (const char* file : {"kartta2", "TaustaData", "OstajanTiedot", "KarttaMuuttuvatYlim"}) {
        SaveS::DeleteJsonFile(file);
    }
    constexpr int industries = 20;
    for (int industry = 0; industry < industries; ++industry) {
        SaveS::DeleteKey("KarttaUpgrade" + std::to_string(industry));
    }
}

}  // namespace

void PrestigeResetHandler::ResetGame(const PrestigeData& change) {
    const int leftPlanet = SaveS::GetInt("Prestige");
    SaveS::SetKey("Prestige", change.kohdePrestige);
    if (change.onkoGalaksiSiirtyma) {
        ResetGalaxy(change, leftPlanet);
    } else {
        SaveS::SetKey("PrestigeOtettuAsken", 1);
        PrestigeControl::AddNewPlanetName(change.planeettaNimi);
    }
    SaveS::DeleteKey(PlanetPreviewUI::NAME_KEY);
    ResetMine(change);
    ResetMap();
    SaveS::SerializeFiles(true);
}

void PrestigeResetHandler::OnStart() {
    if (const std::optional<PrestigeData> data = std::exchange(*change, {})) {
        MapLatausUI::Avaa(data->planeettaSprite);
        ResetGame(*data);
    }
    MapLatausUI::AsetaKohta(0.1f);
    World::LoadSceneInBackground("Peli");
}
