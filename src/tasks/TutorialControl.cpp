#include "tasks/TutorialControl.h"

#include "core/SaveS.h"
#include "foundation/Unbuilt.h"
#include "tasks/TutorialSaveData.h"

void TutorialControl::LataaTiedot() {
    UNBUILT;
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

void TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(float) {
    UNBUILT;
}

std::shared_ptr<TutorialSaveData> TutorialControl::SaveData() {
    return SaveS::GetFile<TutorialSaveData>("TutorialData");
}
