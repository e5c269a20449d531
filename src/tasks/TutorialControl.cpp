#include "tasks/TutorialControl.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/SaveResolver.h"
#include "core/SaveS.h"
#include "core/inventory/Inventory.h"
#include "foundation/Unbuilt.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "progression/change/PrestigeControl.h"
#include "tasks/TutorialSaveData.h"

void TutorialControl::LataaTiedot() {
    UNBUILT;
    SaveResolver::ResolveFirstCardUpgradetutorial();
}

void TutorialControl::Init(bool) {
    UNBUILT;
}

void TutorialControl::TallennaTiedot() {
    UNBUILT;
}

void TutorialControl::AloitaIntro(bool) {
    UNBUILT;
}

void TutorialControl::AloitaPrestigeSiirtymaAnim() {
    UNBUILT;
    PrestigeControl::Instance()->OnPlanetChangeCutsceneFinish();
}

void TutorialControl::AloitaGalaksiSiirtymaCutscene(bool) {
    UNBUILT;
    PrestigeControl::Instance()->OnGalaxyChangeCutsceneFinish();
}

float TutorialControl::MaxSuoritettuKohta() {
    UNBUILT;
    return 100;
}

float TutorialControl::Suoritettava() {
    UNBUILT;
    return -1;
}

bool TutorialControl::IsTutorialUIActive() {
    UNBUILT;
    return false;
}

bool TutorialControl::OnkoRajahteetAvattu() {
    UNBUILT;  // their lesson gives him the first ones; until it stands, he knows them from the first that he finds
    const Inventory& inventory = DataControl::Inventory();
    const int kinds = static_cast<int>(DataControl::Kaivos().MineShopData().kaivosBoostit.size());
    for (int kind = 0; kind < kinds; ++kind) {
        if (inventory.BoostCount(kind) > 0) return true;
    }
    return Inventory::Stats().explosivesUsed > 0;
}

void TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(float) {
    UNBUILT;
}

void TutorialControl::CompleteEpicChestTutorial() {
    UNBUILT;  // lets the shop be scrolled again
    SaveData()->EpicChestTutorialState = 3;
}

std::shared_ptr<TutorialSaveData> TutorialControl::SaveData() {
    return SaveS::GetFile<TutorialSaveData>("TutorialData");
}
