#include "progression/space/NextPlanetImage.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(NextPlanetImage)

void NextPlanetImage::OnCreate() {
    planetImage->SetSprite(MapGenerator::HaePlaneetanKuva(DataControl::PC().GetNextPlanet() - 1));
}
