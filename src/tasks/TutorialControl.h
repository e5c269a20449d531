#pragma once

#include <memory>
#include <string>

#include "engine/objects/PerRun.h"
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

    // The cutscenes on the way to a planet that the player never saw before, and to another galaxy.
    static void AloitaPrestigeSiirtymaAnim();
    static void AloitaGalaksiSiirtymaCutscene(bool isFirst);

    // The last step that is done, or -1.
    static float MaxSuoritettuKohta();
    // The step on the screen, or -1.
    static float Suoritettava();
    // Whether a step covers the screen with its words and its finger.
    static bool IsTutorialUIActive();
    // Whether the player knows of the mine shop's epic upgrades.
    static bool OnkoEpicUpgradesAvattu() { return MaxSuoritettuKohta() >= 1.7f; }
    static bool OnkoSuoritettuKohta(float /*kohta*/) {
        UNBUILT;
        return true;
    }
    // Without showing it.
    static void SetAsCompleted(float /*kohta*/) { UNBUILT; }
    // Whether a step is done, or on the screen.
    static bool OnkoSuoritettuTaiSuoritettavana(float /*kohta*/) {
        UNBUILT;
        return true;
    }
    // Completes the step on the screen after some seconds, with a few words.
    static void SuoritaNykyinenKohtaViiveella(float /*delay*/, const std::string& /*text*/) { UNBUILT; }
    // The lesson of the map begins with the second ore that is mined in the ice.
    static inline PerRun<int> tutorialBlocksMined{0};
    static void AloitaKarttaTutorial() { UNBUILT; }
    // Opens what waits for the player's first card.
    static void OnEnsimmainenKorttiSaatu() { UNBUILT; }
    // Each shows a part of the game as it opens, unless it did so before.
    static void AloitaKuoppaTutorial() { UNBUILT; }
    static void AloitaGalaxyBrainTutorial() { UNBUILT; }
    static void AloitaSkillTreeTutorial() { UNBUILT; }
    static void AloitaAdBoostTutorial() { UNBUILT; }
    static void StartTimewarpTutorial() { UNBUILT; }
    static void StartEpicChestTutorial() { UNBUILT; }
    // The player has the rare chest that it gives.
    static void CompleteEpicChestTutorial();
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
