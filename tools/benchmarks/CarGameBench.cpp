#include "Bench.h"
#include "PlayedGame.h"
#include "engine/input/InputFeed.h"
#include "office/Toimisto.h"

// Rolling down the slope, while the town goes on without the player.
BENCH(office) {
    PlayedGame game;
    game.Play(300);
    Toimisto::Instance()->AloitaAutopeli();
    game.Play(2);
    InputFeed::Press(1, {300, 900});
    game.Play(200);
    Bench::Print("cargame.frame", Bench::Median([&] { return Bench::Seconds([&] { game.Play(150); }) * 1000 / 150; }),
                 "ms");
}
