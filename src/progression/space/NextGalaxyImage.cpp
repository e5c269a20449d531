#include "progression/space/NextGalaxyImage.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "progression/PrestigeAliakset.h"

DEFINE_COMPONENT(NextGalaxyImage)

void NextGalaxyImage::OnStart() {
    DataControl::PrestigeAliakset().NextGalaxyPicture().Make(&Object());
}
