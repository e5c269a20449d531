#include "tasks/cutscenes/SeuraavaGalaksi.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "progression/PrestigeAliakset.h"

DEFINE_COMPONENT(SeuraavaGalaksi)

void SeuraavaGalaksi::OnStart() {
    DataControl::PrestigeAliakset().HaeGalaksinPohja(DataControl::PC().Galaxy() + 1).Make(&Object());
}
