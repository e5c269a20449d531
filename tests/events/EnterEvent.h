#pragma once

#include "core/PeliControl.h"
#include "engine/objects/World.h"
#include "events/EventData.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tests/GameHarness.h"

// From the street of the main game into a small event, as a player goes there. A restart leads back.
inline void EnterEvent(GameHarness& game, const char* event = "test/event") {
    game.AwaitStreet();
    World::Find<PeliControl>()->SaveKaikki();
    // The street lives for one more frame, and the event doesn't know its lessons.
    TutorialControl::Instance()->SetEnabled(false);
    PeliControl::IsEvent = true;
    EventData::file = event;
    World::LoadScene("Peli");
    game.Run(0.1);
    game.AwaitStreet();
}
