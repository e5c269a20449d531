#include "tasks/cutscenes/SiirtymaTaulu.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/SceneObjects.h"
#include "progression/space/PlanetPreviewUI.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(SiirtymaTaulu)

void SiirtymaTaulu::OnStart() {
    siirtymaPlaneettaImg->SetSprite(MapGenerator::HaePlaneetanKuva(DataControl::PC().Prestige() + 1));
    siirtymaPlaneettaNimi->SetText(PlanetPreviewUI::GetPlanetNameInInputField());
}

void SiirtymaTaulu::Vaihda(int kuva) {
    SetIndActiveOtherInactive(siirtymaTauluObjt, kuva);
}
