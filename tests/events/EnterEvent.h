#pragma once

#include <string>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "devtools/CheatConsole.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"
#include "tests/GameHarness.h"

// Takes the player to where he can play: into the event that is on, or back to the main game.
inline void ChangeGame(GameHarness& game, bool toEvent) {
    game.AwaitStreet();
    const Ref<PeliControl> before(&DataControl::PC());
    (void)before->LoadEventAsync(toEvent);
    for (int frames = 0; before; ++frames) {
        if (frames == 100) throw std::runtime_error("Nobody gets in there, or out");
        game.Run(0.1);
    }
    game.AwaitStreet();
}

// From any street into an event, of the small ones for tests unless named otherwise.
inline void EnterEvent(GameHarness& game, GameEvent event = GameEvent::Moon, const std::string& file = "test/events") {
    game.AwaitStreet();
    if (PeliControl::IsEvent) ChangeGame(game, false);
    EventsData::file = file;
    if (DataControl::SharedSave()->activeEvent != event) CheatConsole::SetEventActive(event);
    ChangeGame(game, true);
}
