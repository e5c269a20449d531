#include "events/GameSwitch.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"

DEFINE_COMPONENT(GameSwitch)

void GameSwitch::GoTo(bool event) {
    toEvent = event;
    World::LoadScene("CloudScene");
}

void GameSwitch::GoThrough(std::function<void()> newWork) {
    work = std::move(newWork);
    GoTo(false);
}

void GameSwitch::OnStart() {
    if (const std::function<void()> due = std::exchange(*work, nullptr)) due();
    PeliControl::IsEvent = *toEvent;
    World::LoadScene("Peli");
}
