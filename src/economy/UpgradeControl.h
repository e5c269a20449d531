#pragma once

#include <vector>

#include "engine/numbers/BigDouble.h"
#include "events/AbilityEarthquake.h"
#include "foundation/Unbuilt.h"

// All that multiplies the player's income.
class UpgradeControl {
public:
    // Two steps of the game's start-up.
    static void Init() { UNBUILT; }
    static void LateInit() { UNBUILT; }
    static void SaveData() { UNBUILT; }

    static UpgradeControl* Instance() {
        UNBUILT;
        static UpgradeControl none;
        return &none;
    }
    // Each as it is without cards, skills and whatever else changes it.
    float oreProfitMultiplier = 1, artifactKerroin = 1, artifactChanceMultiplier = 1, hmArtifactTNIncrease = 1;
    float cardOreWeakeningMultiplier = 1, obsidianHeikennysKerroin = 0, goldChance = 0;
    double galaxyBrainOreWeakeningMultiplier = 1;
    float ssOreHPDecrease = 0, tfDestroyBlockHP = 0;
    float allMinersDmgMultiplier = 1, allMinersDmgMultiplier2 = 1;
    std::vector<float> minerSpeedBoosts = std::vector<float>(80), minerDmgMultipliers = std::vector<float>(80);
    int explosiveEfficiencyMultiplier = 1;
    float AbilityMinerSpeed = 1;
    BigDouble KolikkoKerroin() const { return 1; }
    float CaptainCluckExpectedValueMultiplier() const { return 1; }
    float KaivoskaupanAlennuskerroin() const { return 1; }

    // Lets time away pass for the boost of a watched ad; answers for how much of it that still ran.
    static double PassAdBoostTime(double /*seconds*/) {
        UNBUILT;
        return 0;
    }
    // For how many seconds upgrades are still bought by themselves.
    static double AutobuyTimeLeft() {
        UNBUILT;
        return 0;
    }
    static void SetAutobuyTimeLeft(double /*seconds*/) { UNBUILT; }

    // Has everything that depends on the income shown anew.
    static void InvokeCPSChangeEvent() { UNBUILT; }

    static AbilityEarthquake& EarthquakeAbility() {
        UNBUILT;
        static AbilityEarthquake ability;
        return ability;
    }
};
