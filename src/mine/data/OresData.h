#pragma once

#include <string>
#include <utility>
#include <vector>

#include "mine/data/OreData.h"

// How often an artifact of that rarity comes in an ore's place.
struct RarityArtifactData {
    Rarity rarity = Rarity::common;
    float initialTn = 0;
    FIELDS(rarity, initialTn)

    float Chance() const;
};

// All that a mine can bring, and when.
struct OresData {
    std::vector<Ore> ores;  // in the order in which they are unlocked
    bool useArtifacts = true;
    std::vector<Artifact> extrat;
    std::string firstArtifact;                           // which each player finds first, by the text key of its name
    std::vector<RarityArtifactData> artifactRarityData;  // tried one after another
    std::vector<SpecialOre> specialLevelOret;            // the first stands in for any that is missing
    SpecialLevelData specialLevelData;
    // On levels that the planet before had too, special ores don't come, or obsidian is weaker.
    bool disablePreviouslyMinedObsidian = false;
    bool weakenPreviouslyMinedObsidian = false;
    FIELDS(ores, useArtifacts, extrat, firstArtifact, artifactRarityData, specialLevelOret, specialLevelData,
           disablePreviouslyMinedObsidian, weakenPreviouslyMinedObsidian)

    // The next ore of a level.
    const OreData& GetRandomOreByLevel(int level, bool allowSpecialOres, bool allowArtifacts) const;
    const SpecialOre& GetSpecialOre(int level) const;
    const SpecialOre& GetRandomSpecialOre() const { return specialLevelOret.at(0); }
    // None most of the time.
    const Artifact* GetRandomArtifact() const;
    const Artifact* ArvoRaritynArtifacteista(Rarity rarity) const;
    // What those of that rarity pay on average; 0 without any.
    BigDouble RarityArtifactinKeskimaarainenArvo(Rarity rarity) const;

    // The nearest one, for a place beyond the list.
    const OreData& GetOreByIndex(OreType oreType, int index) const;
    // By the text key of its name, or by the name as players read it; none if there is no such ore.
    const OreData* GetOreByName(const std::string& name) const;

    // The places of the ores that a level draws from, both ends included; now, or on any level.
    MinMaxInt NykyistenResurssienInd() const;
    MinMaxInt NykyistenResurssienInd(int kaivosLvl) const;

    // What the ores of a level take and bring on average. Without a level they are those of now.
    BigDouble GetAverageHpOfLevel(int level) const;
    BigDouble GetAverageHpOfLevel() const;
    BigDouble GetAverageBaseHpOfLevel() const;
    std::pair<BigDouble, BigDouble> GetAverageHpAndValueOfLevel(int level, bool includeCards) const;
    std::pair<BigDouble, BigDouble> GetAverageHpAndValueOfLevel(bool includeSpecialOres, bool includeCards) const;
    // What all ores of a level bring together, before anything that the player has multiplies it.
    BigDouble HaeLevelinKeskiarvollinenArvokertyma(int level) const;
    // What a point of damage pays now, by the ores' BaseValue and BaseHP.
    BigDouble HaeOdotusarvo() const;
};
