#include "core/GameStats.h"
#include "core/save/SavedKey.h"
#include "mine/MineshaftSaveData.h"
#include "progression/change/PrestigeControl.h"
#include "progression/change/PrestigeResetHandler.h"
#include "tests/foundation/NewPlayer.h"

namespace {

class PrestigeResetTest : public NewPlayer {
protected:
    // The save as the last planet leaves it, with more than one change ever touches.
    PrestigeResetTest() {
        for (const char* key : {"Prestige",
                                "Galaxy",
                                "HighestLevelReachedInCurrentGalaxy",
                                "HighestPurchasedPlanet",
                                "Coins",
                                "LastOreData",
                                "MittariPoints",
                                "Resurssit",
                                "KaivosLevel",
                                "KaivosExp",
                                "LiekkiYlimaaraiset",
                                "KaivospaikkaLevel",
                                "MineshaftBuildingLvl",
                                "FreeAutobuyClaimed",
                                "AutobuyNotificationShown",
                                "KarttaUpgrade0",
                                "KarttaUpgrade19",
                                "KaivosUpgrade_A",
                                "KaivosUpgrade_B",
                                "KaivosUpgrade_Epic",
                                "PowerPoints",
                                "CardUpgradeCurrency",
                                "WelcomeBackCoins"}) {
            SaveS::SetKey(key, 4);
        }
        SaveS::SetKey("GalaxyBrains", BigDouble(100));
        SaveS::SetKey("BrainsSpentOnGalaxy", BigDouble(40));
        for (const char* file : {"kartta2", "TaustaData", "OstajanTiedot", "KarttaMuuttuvatYlim", "GalaxyBrainsTiedot",
                                 "GalaxyMilestones"}) {
            SaveS::SetObject(std::vector<int>{1}, file);
        }
        Pit().maxClaimedRewardLevel = 77;
        Pit().currentPlanetRewards[3] = std::make_shared<MineshaftRewardSaveData>();
        PrestigeControl::AddNewPlanetName("Old");
        SaveS::SerializeFiles(true);
    }

    static MineshaftSaveData& Pit() { return *SaveS::GetFile<MineshaftSaveData>("MineshaftData"); }
    using Found = std::map<std::string, std::string>;
    // What the next start finds of all that, with what neither change touches left out.
    Found Change(PrestigeData change) {
        change.poistettavatKaivosUpgradeIDt = {"A", "B"};
        PrestigeResetHandler::ResetGame(change);
        StartAgain();
        Found found;
        for (const auto& [key, value] : *SaveS::GetFullDictionary()) found[key] = value.ToJson();
        for (const std::string& name : Files::List(SaveFolderExtensions::Path(SaveFolder::Default)))
            found[name] = "file";
        for (const char* kept : {"KaivosUpgrade_Epic", "PowerPoints", "CardUpgradeCurrency", "Language", "DefFile.json",
                                 "MineshaftData.json", "GalaxyMilestones.json"}) {
            EXPECT_EQ(found.erase(kept), 1u) << kept;
        }
        return found;
    }
};

TEST_F(PrestigeResetTest, APlanetKeepsItsGalaxy) {
    Found found = Change({.kohdePrestige = 6, .planeettaNimi = "New"});
    found.erase("Planeetta_PVM");  // as the calendar has it
    EXPECT_EQ(found, (Found{{"Prestige", "6"},
                            {"PrestigeOtettuAsken", "5"},
                            {"Galaxy", "4"},
                            {"HighestLevelReachedInCurrentGalaxy", "4"},
                            {"HighestPurchasedPlanet", "4"},
                            {"GalaxyBrains", R"("1E+2")"},
                            {"BrainsSpentOnGalaxy", R"("4E+1")"},
                            {"GalaxyBrainsTiedot.json", "file"},
                            {"PlaneettaNimet", R"("Old|New")"},
                            {"Coins", R"("0")"}}));
    EXPECT_EQ(Pit().maxClaimedRewardLevelOnGalaxySwitch, 0);
    EXPECT_EQ(Pit().maxClaimedRewardLevel, 0);
    EXPECT_TRUE(Pit().currentPlanetRewards.empty());
}

TEST_F(PrestigeResetTest, AGalaxyBeginsAnewButForWhatBrainsAreWorth) {
    EXPECT_EQ(Change({.onkoGalaksiSiirtyma = true, .kohdeGalaksi = 5, .brainsGained = 25}),
              (Found{{"Prestige", "0"},
                     {"PrestigeAtGalaxySwitch", "4"},
                     {"Galaxy", "5"},
                     {"GalaxyOtettuAsken", "1"},
                     {"GalaxySwitchBrainsGained", "25.0"},
                     {"HighestLevelReachedInCurrentGalaxy", "0"},
                     {"HighestPurchasedPlanet", "1"},
                     {"GalaxyBrains", R"("1.4E+2")"},
                     {"BrainsSpentOnGalaxy", R"("0")"},
                     {"Coins", R"("0")"}}));
    EXPECT_EQ(Pit().maxClaimedRewardLevelOnGalaxySwitch, 77);
}

TEST_F(PrestigeResetTest, WhatIsDeclaredForAPlanetOrGalaxyEndsWithIt) {
    constexpr int value = 77;
    auto keyOf = [](const SavedName& name) {
        const auto* family = dynamic_cast<const SavedKeys*>(&name);
        return family ? (*family)[value] : std::string(name);
    };
    for (bool isNewGalaxy : {false, true}) {
        for (const SavedName* name : SavedName::All()) {
            if (dynamic_cast<const SavedFile*>(name)) {
                SaveS::SetObject(std::vector<int>{value}, *name);
            } else {
                SaveS::SetKey(keyOf(*name), value);
            }
        }
        PrestigeResetHandler::ResetGame(
            {.onkoGalaksiSiirtyma = isNewGalaxy, .kohdeGalaksi = 2, .planeettaNimi = "New"});
        StartAgain();
        for (const SavedName* name : SavedName::All()) {
            if (name->lives == Lives::ForEver || name->lives == Lives::Unmissed) continue;
            const bool isKept = SaveS::FileExists(*name) || SaveS::GetString(keyOf(*name)).starts_with("77");
            EXPECT_EQ(isKept, name->lives == Lives::UntilNextGalaxy && !isNewGalaxy) << *name;
        }
    }
}

}  // namespace
