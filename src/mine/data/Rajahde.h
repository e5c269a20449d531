#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/objects/GameObject.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"
#include "mine/data/KaivosBoostToiminto.h"
#include "progression/chests/ChestType.h"

// An explosive that the player buys or finds, and throws into the mine.
struct Rajahde {
    LocalizedString nimi;
    int ostettavaMaara = 1;  // how many come at once
    int ID = 0;              // its place in the list
    Asset<Sprite> kuva;
    Template<GameObject> rajaytysPrefab;  // what its cart throws
    int tehokkuus = 1;                    // how many ores it yields
    int hinta = 0;                        // in diamonds
    Rarity rarity = Rarity::common;
    KaivosBoostToiminto toiminto = KaivosBoostToiminto::pelkkaKivi;
    FIELDS(nimi, ostettavaMaara, ID, kuva, rajaytysPrefab, tehokkuus, hinta, rarity, toiminto)

    // "Dynamite x5"
    std::string Kauppanimi() const;
    // The ores it yields with the milestones that the player has reached.
    int EffiencyMultiplier() const;
    std::string Description() const;
    std::string ToString() const;
};

// What else the explosives shop sells for diamonds, or for watching an ad: a chest, or several explosives at once.
struct PommikauppaMyytavaChest {
    LocalizedString nimi;
    ChestType chestType = ChestType::rajahdePieni;
    int vahintaan = 1;  // so many explosives are in it
    int hinta = 0;
    bool videomainos = false;
    FIELDS(nimi, chestType, vahintaan, hinta, videomainos)
};
struct PommikauppaMyytavaRajahdesetti {
    LocalizedString nimi;
    Asset<Sprite> kuva;
    int hinta = 0;
    std::vector<RewardHolder> rajahteet;
    bool videomainos = false;
    FIELDS(nimi, kuva, hinta, rajahteet, videomainos)
};
