#include "events/GameSwitch.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"

DEFINE_COMPONENT(GameSwitch)

void GameSwitch::GoTo(bool event) {
    toEvent = event;
    World::LoadScene("CloudScene");
}

void GameSwitch::OnStart() {
    PeliControl::IsEvent = *toEvent;
    World::LoadScene("Peli");
}
