#include "tasks/cutscenes/SiirtymaTaulu.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/SceneObjects.h"
#include "office/contracts/ContractControl.h"
#include "progression/space/PlanetPreviewUI.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(SiirtymaTaulu)

void SiirtymaTaulu::OnStart() {
    hajonnutIkkuna->SetActive(!ContractControl::ToimistoOstettu());
    siirtymaPlaneettaImg->SetSprite(MapGenerator::HaePlaneetanKuva(DataControl::PC().Prestige() + 1));
    siirtymaPlaneettaNimi->SetText(PlanetPreviewUI::GetPlanetNameInInputField());
}

void SiirtymaTaulu::Vaihda(int kuva) {
    SetIndActiveOtherInactive(siirtymaTauluObjt, kuva);
}
