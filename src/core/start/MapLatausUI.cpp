#include "core/start/MapLatausUI.h"

#include "engine/data/Define.h"
#include "engine/data/Template.h"
#include "engine/objects/World.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(MapLatausUI)

void MapLatausUI::Avaa(Asset<Sprite> planeetta) {
    if (!HasInstance()) World::KeepAcrossScenes(Template<MapLatausUI>("windows/MapLoading").Make()->Object());
    Instance()->planeettaImg->SetSprite(planeetta);
}

void MapLatausUI::AsetaKohta(float pr) {
    if (HasInstance()) Instance()->latausPalkki->SetFill(pr);
}

void MapLatausUI::LatausValmis() {
    if (HasInstance()) World::Destroy(&Instance()->Object());
}
