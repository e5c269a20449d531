#include "events/OnlyInEvents.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"

DEFINE_COMPONENT(OnlyInEvents)

void OnlyInEvents::OnCreate() {
    if (!PeliControl::IsEvent) World::DestroyNow(&Object());
}
