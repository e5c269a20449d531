#pragma once

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "engine/objects/World.h"
#include "events/EventsData.h"
#include "foundation/NetworkTime.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tests/GameHarness.h"

// From the street of the main game into an event, as a player goes there: into a small one of the tests, or into one of
// the players' own events. A restart leads back.
inline void EnterEvent(GameHarness& game, GameEvent event = GameEvent::Moon, const char* events = "test/events") {
    game.AwaitStreet();
    EventsData::file = std::string(events);
    DataControl::SharedSave()->activeEvent = event;
    DataControl::SharedSave()->activeEventEndDateUTC = NetworkTime::UtcNow() + 100 * 3600;
    World::Find<PeliControl>()->SaveKaikki();
    // The street lives for one more frame, and the event doesn't know its lessons.
    TutorialControl::Instance()->SetEnabled(false);
    PeliControl::IsEvent = true;
    World::LoadScene("Peli");
    game.Run(0.1);
    game.AwaitStreet();
}
