#include "core/InitPCComponent.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(InitPCComponent)

void IInitPCObj::AwaitControllers() {
    DataControl::PC().AddInitObj(this);
}
