#pragma once

#include <memory>

#include "foundation/Unbuilt.h"

class TutorialSaveData;

// Shows a new player around, step by step. Each step has a number that the rest of the game knows it by.
class TutorialControl {
public:
    // Two steps of the game's start-up.
    static void LataaTiedot();
    static void Init(bool ekaPelikerta);
    static void TallennaTiedot();
    static void AloitaIntro(bool setSelected);

    // The last step that is done, or -1.
    static float MaxSuoritettuKohta();
    // The step on the screen, or -1.
    static float Suoritettava();
    // Whether a step covers the screen with its words and its finger.
    static bool IsTutorialUIActive();
    // Whether the player knows of the mine shop's epic upgrades.
    static bool OnkoEpicUpgradesAvattu() { return MaxSuoritettuKohta() >= 1.7f; }
    // Each shows a part of the game as it opens, unless it did so before.
    static void AloitaKuoppaTutorial() { UNBUILT; }
    static void AloitaGalaxyBrainTutorial() { UNBUILT; }
    static void AloitaSkillTreeTutorial() { UNBUILT; }
    static void AloitaAdBoostTutorial() { UNBUILT; }
    static void StartTimewarpTutorial() { UNBUILT; }
    static void StartEpicChestTutorial() { UNBUILT; }
    static void CheckConsultantTutorial() { UNBUILT; }
    // Whether the player knows of explosives.
    static bool OnkoRajahteetAvattu();
    static void AloitaEpicUpgradeTutorial() { UNBUILT; }
    // What the player knows already only counts as shown.
    static void AloitaMultibuyTutorial(bool /*isKnown*/) { UNBUILT; }
    // Does nothing while another step is on the screen.
    static void SuoritaNykyinenKohtaJosOllaanSiina(float kohta);
    static std::shared_ptr<TutorialSaveData> SaveData();
};
