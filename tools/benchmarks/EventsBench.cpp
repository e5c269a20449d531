#include "Bench.h"
#include "PlayedGame.h"
#include "tests/events/EnterEvent.h"

// All that the player waits for from his tap on: saving, the way through both scenes, and every picture on the way.
BENCH(events) {
    PlayedGame game;
    game.AwaitStart();
    DataControl::PC().SetEventActive(GameEvent::Moon, NetworkTime::UtcNow() + 100 * 3600);
    const auto change = [&](bool toEvent) {
        const Ref<PeliControl> before(&DataControl::PC());
        (void)before->LoadEventAsync(toEvent);
        while (before || !PlayedGame::IsStarted()) game.Play(1);
    };
    Bench::Print("event.enter", Bench::Median([&] {
                     const double seconds = Bench::Seconds([&] { change(true); });
                     change(false);
                     game.AwaitStart();
                     return seconds * 1000;
                 }),
                 "ms");
}
