#include "tests/gallery/SoundsPage.h"

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"

DEFINE_COMPONENT(SoundsPage)

void SoundsPage::OnCreate() {
    Ref<Sounds> sounds = World::Find<Sounds>();
    pitch->SetValueSilently(sounds->Pitch());
    volume->SetValueSilently(sounds->Volume());
    music->SetOnSilently(sounds->PlaysMusic());
}
