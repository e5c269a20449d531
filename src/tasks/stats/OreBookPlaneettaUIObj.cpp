#include "tasks/stats/OreBookPlaneettaUIObj.h"

#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "tasks/stats/OreBookUIObj.h"
#include "ui/ModalWindow.h"
#include "world/map/MapTileset.h"

DEFINE_COMPONENT(OreBookPlaneettaUIObj)

void OreBookPlaneettaUIObj::Init(Asset<MapTileset> newTileset) {
    tileset = newTileset;
    kuva->SetSprite(tileset->planeettaTyyppi.Kuva());
}

int OreBookPlaneettaUIObj::KerratVierailtu() const {
    return Inventory::Stats().planeettojaVierailtu.at(tileset->Ind());
}

void OreBookPlaneettaUIObj::Paivita() {
    const int visits = KerratVierailtu();
    kuva->tint = visits > 0 ? Color() : OreBookUIObj::UNKNOWN;
    nimi->SetText(visits > 0 ? tileset->planeettaTyyppi.planeettanimi.Value() : "?");
    kayntikerrat->SetText(visits > 0 ? MuotoileLuku(visits) : "");
}

void OreBookPlaneettaUIObj::OnPlaneettaPainettu() {
    const int visits = KerratVierailtu();
    if (visits == 0) return;
    const PlaneettaTyyppi& planet = tileset->planeettaTyyppi;
    ModalWindow::Show(Localization::FromKey("planet visits") + " " + MuotoileLuku(visits), planet.planeettanimi,
                      planet.Kuva());
}
