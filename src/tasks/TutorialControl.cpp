#include "tasks/TutorialControl.h"

#include "core/SaveS.h"
#include "foundation/Unbuilt.h"
#include "tasks/TutorialSaveData.h"

float TutorialControl::Suoritettava() {
    UNBUILT;
    return -1;
}

void TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(float) {
    UNBUILT;
}

std::shared_ptr<TutorialSaveData> TutorialControl::SaveData() {
    return SaveS::GetFile<TutorialSaveData>("TutorialData");
}
