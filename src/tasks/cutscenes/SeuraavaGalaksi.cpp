#include "tasks/cutscenes/SeuraavaGalaksi.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "progression/PrestigeAliakset.h"

DEFINE_COMPONENT(SeuraavaGalaksi)

void SeuraavaGalaksi::OnStart() {
    DataControl::PrestigeAliakset().NextGalaxyPicture().Make(&Object());
}
