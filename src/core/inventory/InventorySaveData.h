#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/save/ISaveFile.h"
#include "mine/data/AutominerName.h"

struct CardSaveData {
    int amount = 0;
    int level = 0;  // 0 until the first one was found
    FIELDS(amount, level)
};

// The player's cards, by their IDs: the file "Inventory" of each save folder.
class InventorySaveData : public ISaveFile {
public:
    std::map<int, CardSaveData> cards;
    std::set<int> cardsFound;  // the player knows that they exist
    std::set<int> newNotificationsCompleted;
    FIELDS(cards, cardsFound, newNotificationsCompleted)
    RECORD(InventorySaveData, ISaveFile)

    CardSaveData& GetCard(int ID) { return cards[ID]; }
};

// What the player has for the office and for his miners' looks: the main game's file "ToimistoTiedot".
class ToimistoTiedosto : public ISaveFile {
public:
    std::map<std::string, int> toimistotuotteet;
    std::vector<std::string> toimistoValinnat;  // what the office shows of them
    std::map<std::string, int> customizationKatsottuTilat;
    std::vector<std::string> autominerSkins;
    std::map<AutominerName, std::string> skinsValinnat;  // what each miner wears
    std::map<AutominerName, int> minerKatsottuTilat;
    FIELDS(toimistotuotteet, toimistoValinnat, customizationKatsottuTilat, autominerSkins, skinsValinnat,
           minerKatsottuTilat)
    RECORD(ToimistoTiedosto, ISaveFile)
};

// The upgrades claimed for galaxy brains, by their IDs: the file "GalaxyBrainsTiedot" of each save folder.
class BrainsUpgradeSaveFile : public ISaveFile {
public:
    std::vector<std::string> brainsUpgrades;
    FIELDS(brainsUpgrades)
    RECORD(BrainsUpgradeSaveFile, ISaveFile)
};

// The milestones claimed on the way through the galaxies: the file "GalaxyMilestones" of each save folder.
class GalaxyMilestoneTiedosto : public ISaveFile {
public:
    std::vector<std::string> avatutMilestonet;
    FIELDS(avatutMilestonet)
    RECORD(GalaxyMilestoneTiedosto, ISaveFile)
};
