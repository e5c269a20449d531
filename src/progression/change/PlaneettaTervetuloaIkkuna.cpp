#include "progression/change/PlaneettaTervetuloaIkkuna.h"

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "progression/PrestigeAliakset.h"
#include "progression/change/PrestigeControl.h"
#include "sound/MusicManager.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(PlaneettaTervetuloaIkkuna)

void PlaneettaTervetuloaIkkuna::ApplySetup(const PlaneettaTervetuloaData& setup) {
    planeettaObjt->SetActive(!setup.onkoGalaksi);
    galaksiObjt->SetActive(setup.onkoGalaksi);
    nimiteksti->SetText(setup.planeettanimi);
    planeettaImg->SetSprite(MapGenerator::HaePlaneetanKuva(setup.prestige));
    if (setup.onkoGalaksi) {
        totalBrainsteksti->SetText(Format(setup.brains));
        totalProfitBrainsteksti->SetText(UpgradeControl::Instance()->ProfitOfBrains(setup.brains));
    } else {
        const PrestigeAliakset& planets = DataControl::PrestigeAliakset();
        kerrointeksti->SetText(planets.ProfitText(setup.leftPrestige) + " -> " + planets.ProfitText(setup.prestige));
    }
    MusicManager::PlaySoundNow("PlaneettaTervetuloa");
}

void PlaneettaTervetuloaIkkuna::OnRemoved() {
    PrestigeControl::Instance()->OnGreeted();
}
