#include "tasks/cutscenes/SiirtymaTaulu.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/objects/SceneObjects.h"
#include "office/contracts/ContractControl.h"
#include "progression/space/PlanetPreviewUI.h"

DEFINE_COMPONENT(SiirtymaTaulu)

void SiirtymaTaulu::OnStart() {
    hajonnutIkkuna->SetActive(!ContractControl::ToimistoOstettu());
    siirtymaPlaneettaNimi->SetText(PlanetPreviewUI::GetPlanetNameInInputField());
}

void SiirtymaTaulu::Vaihda(int kuva) {
    SetIndActiveOtherInactive(siirtymaTauluObjt, kuva);
}
